using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The settings, with the language, open over these screens.</summary>
public sealed class HomeLanguageTests : ActivityTest
{
    [Theory]
    [InlineData("mainPageBtn", "MyWorldBtn")]
    [InlineData("ExploreBtn", "MyWorldBtn")]
    [InlineData("KitBtn", "MyWorldBtn")]
    [InlineData("FestivalEnter", "BackBtn")]
    public void AnOpenScreenTakesOnAnotherLanguageAsAWhole(string entrance, string wayBack)
    {
        StartRound(ActivityOpenStateType.Festival);
        Click(entrance);
        LanguageManager.Instance.SetLanguageType(LanguageType.ChineseSimplified);
        Settle();
        var changed = ShownTexts();

        Click(wayBack, entrance);

        Assert.Equal(ShownTexts(), changed);
    }

    private static string[] ShownTexts() =>
        [.. Ui.GetObjByGameState(Ui.GetCurrentState())!.GetAllBelow<Text>().Select(text => text.Text).Order(StringComparer.Ordinal)];
}
