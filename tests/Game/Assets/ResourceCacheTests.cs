/*
 * Checks the cache of loaded resources and the lookup of icons built on it. Loaded objects are
 * compared by reference, which tells a cached object from one loaded again. The icon tests go
 * through the config tables, where a character's icon name leads by way of the head table to a
 * sprite in the shared sheet.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Tests.Assets;

public sealed class ResourceCacheTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    [Fact]
    public void ReleasingATagLeavesTheOthers()
    {
        var (icons, kept) = (LoadIcons(), LoadKept());
        Assert.Same(icons, LoadIcons());
        // The icons were loaded without a tag and are released here, so this is the tag they get
        // by default. The "ui" sprites carry another and stay.
        ResourcesManager.UnloadResourceByTag(ResourceTag.RELEASE_ON_SWITCH_SCENE);
        Assert.NotSame(icons, LoadIcons());
        Assert.Same(kept, LoadKept());

        static object? LoadIcons() => ResourcesManager.LoadImmediately<Sprite>(IconManager.Instance.IconFilePath, isMulti: true);
        static object? LoadKept() => ResourcesManager.LoadImmediately<Sprite>("ui", true, tag: ResourceTag.NOT_RELEASE_ALL_GAME);
    }

    [Fact]
    public void EveryRowOfTheIconTableHasItsSprite()
    {
        var icons = IconManager.Instance;
        Assert.All(LocalModelManager.Instance.IconConfig_CoinInfo.GetAllBeans(), row => Assert.NotNull(icons.GetSpriteByIconId(row.Id)));
        // Unknown ids and names give null and don't throw.
        Assert.Null(icons.GetSpriteByIconId(-1));
        Assert.Null(icons.GetSpriteByIconName("icon_XYXY_NOBODY1.png"));
    }

    /// <summary>
    /// The number at the end of the icon name picks the character's row: 1 takes head 17 and 2
    /// takes head 19. With one row, 2 falls back to head 17.
    /// </summary>
    [Theory]
    [InlineData(new[] { 17, 19 }, "icon_XYXY_ALICE1.png", "Icon17.png")]
    [InlineData(new[] { 17, 19 }, "icon_XYXY_ALICE2.png", "Icon19.png")]
    [InlineData(new[] { 17 }, "icon_XYXY_ALICE2.png", "Icon17.png")]
    public void ACharactersHeadIsFoundThroughTheHeadTable(int[] heads, string icon, string sprite)
    {
        var rows = LocalModelManager.Instance.PlayerHead_PlayerIcon.GetAllBeans();
        rows.Clear();
        rows.AddRange(heads.Select(head => new PlayerHead_PlayerIcon { HeadId = head, CharactorId = (int)CharacterEnum.ALICE }));
        var sheet = (Sprite[])ResourcesManager.LoadImmediately<Sprite>("TextureUI/PlayerInfo/PlayerIcon/PlayerIcon", isMulti: true)!;
        // The sprite is renamed in the cached sheet. IconManager gets the same array, so it finds
        // the sprite under the new name without a picture for it in the content.
        sheet[0].Name = sprite;
        Assert.Same(sheet[0], IconManager.Instance.GetSpriteByIconName(icon));
    }
}
