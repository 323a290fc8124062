/*
 * Turns the name of an example into a panel on the screen. OnShow tries the name as a common
 * dialog, then as a game state, and hands what is neither to Show, which builds its example by
 * hand. A state is opened with the sample that DataFor picks for it. OnStart has to run before the
 * first example, since it sets the panels up and raises the signal that player data is loaded,
 * though none is loaded here.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Ui;

/// <summary>A page of the gallery: opens the panels that the whole game shares, filled with examples.</summary>
public sealed class PanelGallery : Component
{
    /// <summary>
    /// Long compound words have no space to wrap at, so this text shows how a dialog copes with
    /// narrow lines.
    /// </summary>
    private const string LongText =
        "Möchtest du die Wiederherstellung des Geschwindigkeitsbegrenzungsbauwerks wirklich unterbrechen? "
        + "Alle bereits platzierten Teile wandern zurück in das Tablett.";

    private static UIManager Panels => UIManager.Instance;

    /// <summary>The buttons name their example.</summary>
    public void OnShow(string example)
    {
        // The order decides: a name found in both enums opens the dialog. TryParse heeds case and
        // also accepts digits, so a plain number ends here as well and never reaches the later
        // branches.
        if (Enum.TryParse<CommonDialogEnum>(example, out var dialog)) Panels.ShowCommonDialog(dialog, 1500);
        else if (Enum.TryParse<GameState>(example, out var state)) Panels.ShowUIWithInputData(state, UIGroup.SECOND, DataFor(state));
        else Show(example);
    }

    // Nobody plays here, so the dialogs must not wait for a player's data.
    protected override void OnStart()
    {
        Panels.Init();
        UserDataManager.LoadDataComplete.Raise(true);
    }

    /// <summary>
    /// The type must be the one that the panel unpacks. NetErrorDialog takes only an int: 500 is
    /// shown as "(500)" after its message, while null or a string would leave it at -100000. States
    /// without a sample get null.
    /// </summary>
    private static object? DataFor(GameState state) => state switch
    {
        GameState.NetErrorDialog => 500,
        GameState.ActivityCountdownPanel => new ActivityCountdownData((int)Kit.Showa, 3, OverallActivityType.None),
        GameState.CommonPropsBuyPanel => new CommonBuyGoodsData((int)GoodsType.Adventure_Red_Dice, (int)GoodsType.Diamond, 30),
        _ => null,
    };

    private static void Show(string example)
    {
        // There is no default branch, so a name that matches nothing opens nothing.
        switch (example)
        {
            case "Long":
                Panels.ShowDialog(new(LongText)
                {
                    Title = "Geschwindigkeitsbegrenzung",
                    IsQuestion = true,
                    YesText = "Ja, jetzt unterbrechen",
                    NoText = "Nein, weiterbauen",
                });
                break;
            case "Picture":
                // Written without spaces, so lines can break only between characters.
                Panels.ShowDialog(new("已经放好的零件会全部回到托盘。")
                {
                    Title = "停止搭建",
                    Picture = Resources.Load<Sprite>("icons/warning"),
                });
                break;
            case "Confirm":
                Panels.ShowCommonConfirmDialog(new CommonConfirmDialogData { InfoText = "Your name was changed." });
                break;
            case "Tick":
                Panels.ShowCommonTwoConfirmDialog("Use 30 diamonds to finish this floor?", "Don't ask again today");
                break;
            case "Progress":
                Panels.ShowCommonProgressDialog("Delete the pictures of finished levels?", "1.2 GB / 3.4 GB");
                break;
            case "Rules":
                // Twelve paragraphs, each followed by an empty line, give the panel a long text.
                var rules = string.Concat(
                    Enumerable.Repeat("Put every piece where it belongs. A piece that fits glides into its place.\n\n", 12));
                // The texts go in after opening; when no panel or component comes back, Init is
                // skipped.
                Panels.ShowUI(GameState.TheRulePanel, UIGroup.SECOND)?.Get<TheRulePanel>()?.Init("How to play", rules, false, false);
                break;
            case "Toast":
                Panels.ShowToast("Not enough diamonds");
                break;
            case "Pack":
                Panels.ShowCommonBuy(new CommonBuyData
                {
                    BuyItem = PayProductEnum.JigPuTicket,
                    FirstItemCount = 8,
                    SecondItemCount = 240,
                    Title = "Speed-up pack",
                    DiscountNum = 50
                });
                break;
            case "Film":
                CGVideoManager.Instance.PlayCGVideo(CGVideoType.Gacha);
                break;
        }
    }
}
