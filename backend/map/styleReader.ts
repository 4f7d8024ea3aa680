import {
  latest,
  normalizePropertyExpression,
  type Feature,
  type LayerSpecification,
  type StylePropertySpecification,
} from '@maplibre/maplibre-gl-style-spec';

/** Returns a function that evaluates style properties. Some of them depend on a feature. */
export const createStyleReader = (layer: LayerSpecification, zoom: number) => {
  const values: Record<string, unknown> = {...layer.layout, ...layer.paint};
  // The package types `latest` as plain JSON, so a cast is needed.
  const rules = {
    ...latest[`layout_${layer.type}`],
    ...latest[`paint_${layer.type}`],
  } as unknown as Record<string, StylePropertySpecification>;
  const expressions = new Map<string, ReturnType<typeof normalizePropertyExpression>>();
  return (property: string, feature: Feature = {type: 'Unknown', properties: {}}): unknown => {
    const rule = rules[property];
    const expression =
      expressions.get(property) ??
      normalizePropertyExpression(values[property] ?? rule.default, property, rule);
    expressions.set(property, expression);
    return expression.evaluate({zoom}, feature);
  };
};
