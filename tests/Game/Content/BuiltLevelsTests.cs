/*
 * Goes through the level table and opens what each row refers to: the picture, its grey version,
 * the level bundle, the scene and the piece pictures. The number of colliders in the scene must
 * match the row, and their names must match the pictures.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Tests.Content;

/// <summary>Every level of the table can be played: its bundles are there, and fit its row.</summary>
public sealed class BuiltLevelsTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    [Fact]
    public void EveryLevelOfTheTableHasItsSceneAndPictures()
    {
        var levels = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans();
        Assert.NotEmpty(levels);
        foreach (var level in levels)
        {
            // Bundle names are in lower case, while the scene below is loaded by the name as the
            // table spells it.
            var name = level.NameDes.ToLowerInvariant();
            Assert.NotNull(Open(name).Load<Sprite>(name));
            Assert.NotNull(Open(name + "_gray").Load<Sprite>(name + "_gray"));
            Assert.NotNull(Open("level" + name));

            app.Get<Scenes>().Load("Level" + level.NameDes);
            app.Step(0.1f);
            var slots = app.World.FindComponents<BoxCollider>(withInactive: true).Select(slot => slot.Owner.Name).Order().ToArray();
            // The name stands on both sides so that a failure tells which level it was.
            Assert.Equal((level.NameDes, level.PieceNum), (level.NameDes, slots.Length));
            var pictures = Enumerable.Range(0, level.TextureNum).SelectMany(part => Open($"{name}_{part}").LoadAll<Sprite>());
            // A picture belongs to the slot named before its first underscore, and sorting both
            // sides leaves their order out of it.
            Assert.Equal(slots, pictures.Select(picture => picture.Name.Split('_')[0]).Order());
        }

        Assert.Empty(app.Log.Lines);
    }

    private static Bundle Open(string name)
    {
        var bundle = Bundle.Open(Path.Combine(TestContent.Folder, "bundles", name));
        Assert.True(bundle is not null, $"there is no bundle {name}");
        return bundle;
    }
}
