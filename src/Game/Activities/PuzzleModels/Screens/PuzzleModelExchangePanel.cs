/*
 * Shows how many coins the leftover pieces bring and pays them on a click. PaysOldPieces picks the
 * counter, the text, the payment and the screen state to hide, so it must match the state under
 * which the panel was opened.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>Turns pieces that nothing is left to buy for into coins.</summary>
public sealed class PuzzleModelExchangePanel : Component
{
    /// <summary>The edition.</summary>
    public OverallActivityType Kind;

    /// <summary>Pays the pieces of the edition before, not those of this one.</summary>
    public bool PaysOldPieces;

    public Text Description = null!;
    public Text ReceiveText = null!;

    private PuzzleModelActivity Activity => PuzzleModelActivity.Of(Kind);

    private int ExchangeCount => PaysOldPieces ? Activity.GetOldHadItemPiecesCount() : Activity.CurrentHadItemPiecesCount;

    protected override void OnStart()
    {
        Description.Text = PaysOldPieces
            ? Texts.Get(TextId.OldPiecesBecomeCoins, Texts.Get(TextId.PuzzleHunt))
            : Texts.Get(TextId.LeftoversBecomeCoins);
        ReceiveText.Text = Texts.Get(TextId.GetCoins, ExchangeCount);
    }

    private void OnClickReceiveBtn()
    {
        // Cashing sets the counter to 0 and answers what it paid: 12 pieces give 12 coins, and a
        // second call gives 0, which ends below without sound or refresh.
        var coins = PaysOldPieces ? Activity.CashOldPieces() : Activity.CashLeftovers();
        Close();
        if (coins <= 0) return;
        HomeUi.PlaySound("coins");
        OverallActivityManager.Instance.SetToggleChange(Kind);
        OverallActivityManager.Instance.RefreshOverallActivity();
    }

    private void Close() => UIManager.Instance.HideOwn(PaysOldPieces ? Activity.Rules.OldPieces : Activity.Rules.Leftovers, this);
}
