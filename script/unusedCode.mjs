import {readFileSync} from 'node:fs';

/** knip calls this with what it has found, before it prints that. */
export default function removeAcceptedIssues(results) {
  const {issues, counters} = results;
  const accept = (type, isAccepted) => {
    for (const issuesOfFile of Object.values(issues[type])) {
      for (const [name, issue] of Object.entries(issuesOfFile)) {
        if (!isAccepted(issue)) continue;
        delete issuesOfFile[name];
        counters[type]--;
      }
    }
  };
  // A request is created together with its success and fail actions, whether they are used or not.
  accept('exports', ({symbol}) => /(Success|Fail|Resolve|Reject)$/.test(symbol));
  // knip reads the tag only in files that something imports.
  accept('files', ({filePath}) => readFileSync(filePath, 'utf8').includes('@unused'));
  return results;
}
