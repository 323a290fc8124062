using Brenvale.ContentBuilder;

return ContentBuild.Run(args);
