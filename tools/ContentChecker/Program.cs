/*
 * Makes both paths absolute, source before output, and exits with ContentCheck's result.
 */
using Brenvale.ContentChecker;

return ContentCheck.Run(Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
