/*
 * Checks that sprites can be had from an atlas by name, both from the game's content and from an
 * atlas built by hand with known pixels.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class AtlasTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    [Fact]
    public void EachSheetOfPicturesIsAnAtlas()
    {
        GameStart.Prepare(app);
        var atlas = Resources.Load<UAtlasData>("TextureUI/Icon/Icon")!;
        var coin = atlas.GetSpriteByName("icon_coin.png")!;
        // Both ways must lead to the same object, not to two equal ones.
        Assert.Same(Resources.Load<Sprite>("TextureUI/Icon/Icon/icon_coin.png"), coin);
        Assert.Equal("icon_coin.png", atlas.GetSpriteTextureByName("icon_coin.png")!.Name);
        Assert.Null(atlas.GetSpriteTextureByName("icon_nothing.png"));
        Assert.Null(Resources.Load<UAtlasData>("TextureUI/Nothing"));
    }

    [Fact]
    public void APictureIsCutOutByItsPlace()
    {
        var pixels = new byte[40 * 20 * 4];
        // Four bytes a pixel, row by row: this is the first byte of the pixel at column 10, row 4.
        pixels[(4 * 40 + 10) * 4] = 200;
        var texture = new Texture(40, 20, pixels);
        var first = new USpriteData("Card", new Box2(0, 0, 5, 5));
        // Position and size are rounded with halves going to the even number: 10.5 and 3.5 become
        // 10 and 4, 20.5 and 7.5 become 20 and 8. The cut therefore begins at the pixel marked
        // above.
        var atlas = new UAtlasData(texture, first, new USpriteData("Card", new Box2(10.5f, 3.5f, 20.5f, 7.5f)));
        // Of two equal names the data gives the first, yet the sprite made by OnLoad is the
        // second.
        Assert.Same(first, atlas.GetSpriteDataByName("Card"));
        atlas.OnLoad();

        var card = atlas.GetSpriteByNameOrRect("Card")!;
        Assert.Equal((new(0.5f, 0.5f), "Card"), (card.Pivot, card.Name));
        var cut = atlas.GetSpriteTextureBySprite(card)!;
        Assert.Equal((20, 8, 200), (cut.Width, cut.Height, cut.Pixels![0]));
    }
}
