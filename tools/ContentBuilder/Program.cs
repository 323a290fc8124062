using Brenvale.ContentBuilder;

return args switch
{
    ["look", ..] => Look.Run(args),
    ["listen", ..] => Listen.Run(args),
    _ => ContentBuild.Run(args),
};
