import {
  latest,
  normalizePropertyExpression,
  type Feature,
  type LayerSpecification,
  type StylePropertySpecification,
} from '@maplibre/maplibre-gl-style-spec';

/** Reads what a layer says about a property at a zoom, for a feature where it depends on one. */
export const readStyle = (layer: LayerSpecification, zoom: number) => {
  const values: Record<string, unknown> = {...layer.layout, ...layer.paint};
  // The package types its reference as the JSON that it is, without the meaning.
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
