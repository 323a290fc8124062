using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Tells of the coins that were paid for fragments which nothing is left to trade for.</summary>
public sealed class WorkShopCompensationPanel : Component
{
    public Text Label = null!;

    public void Show(int coins) => Label.Text = Texts.Get(TextId.GetCoins, coins);

    private void OnClickReceive()
    {
        UIManager.Instance.HideUI(GameState.WorkShopCompensationPanel);
        OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
