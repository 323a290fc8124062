/*
 * Shows the number of stars passed in as data, plays the reward sound and closes on the button; it
 * grants nothing itself.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Shows the stars that a video has brought.</summary>
public sealed class CombosPopAdGetStarsPanel : DataPanelBase
{
    public Text StarNumText = null!;

    public override void Init(object? data)
    {
        // The value is printed unchecked, so null would leave a bare "×".
        StarNumText.Text = $"×{data}";
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    private void OnGetBtnCallBack() => HomeUi.Close(GameState.CombosPopAdGetStarsPanel);
}
