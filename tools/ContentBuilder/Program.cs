using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Characters;

return args switch
{
    ["look", ..] => Look.Run(args),
    ["cast", var content, var picture] => CastSheet.Run(content, picture),
    ["cast-icons", var content] => CastIcons.Run(content),
    ["listen", ..] => Listen.Run(args),
    _ => ContentBuild.Run(args),
};
