/*
 * Picks a tool by the first argument and returns its result as the exit code. A pattern without a
 * slice also needs the exact number of arguments, so "cast" with only one more falls through to
 * ContentBuild.Run, as do no arguments at all.
 */
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Characters;
using Brenvale.ContentBuilder.Island;
using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Pets;
using Brenvale.ContentBuilder.Texts;

return args switch
{
    ["look", ..] => Look.Run(args),
    ["sheet", var picture, .. var recipes] => LevelSheet.Run(picture, recipes),
    ["spots", .. var recipes] => SpotCheck.Run(recipes),
    ["cast", var content, var picture] => CastSheet.Run(content, picture),
    ["cast-icons", var content] => CastIcons.Run(content),
    ["pet-pictures", var content] => PetPictures.Run(content),
    ["pieces", var picture, .. var recipes] => PieceSheet.Run(picture, recipes),
    ["translated", var content, var language] => TranslationAge.Mark(content, language),
    ["listen", ..] => Listen.Run(args),
    ["measure", .. var files] => Measure.Run(files),
    _ => ContentBuild.Run(args),
};
