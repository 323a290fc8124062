using Brenvale.ContentBuilder;

return args is ["look", ..] ? Look.Run(args) : ContentBuild.Run(args);
