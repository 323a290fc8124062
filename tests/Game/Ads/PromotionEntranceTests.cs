/*
 * Checks that the promotion entrance stays hidden for cards it cannot show and appears with name
 * and picture for a complete one.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Ads;

public sealed class PromotionEntranceTests : HomeTest
{
    [Fact]
    public void TheEntranceAppearsOnlyWithACardThatNamesAnIcon()
    {
        var entrance = Ui.UiCanvasList.Select(layer => layer.Owner.GetBelow<InnerRecommendEnter>(true)).First(found => found != null)!;
        // Empty text, broken JSON and a card without an icon must each hide the entrance without
        // throwing.
        foreach (var card in new[] { "", "{broken", """{"pro_name":"Harbour"}""" })
        {
            entrance.ShowCard(card);
            Assert.False(entrance.IsShow());
        }

        var file = Path.Combine(Game.App.Files.Data, "icon.png");
        // Four bytes make a pixel. The unusual width of 3 shows later that this very file was
        // loaded.
        new Texture(3, 2, new byte[3 * 2 * 4]).SavePng(file);
        entrance.ShowCard(Json.Write(new Dictionary<string, string> { ["pro_name"] = "Harbour", ["icon_image_path"] = file }));
        Settle();

        Assert.Equal((true, "Harbour", 3), (entrance.Owner.IsActive, entrance.EnterTxt.Text, entrance.Icon.Sprite!.Texture.Width));
    }
}
