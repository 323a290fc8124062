using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>What the result screens share: the opening, the large card, the progress of a new prize, and the tap that closes.</summary>
public abstract class DrawResultPanel : DrawPanel<DrawResult>
{
    protected const float LongOpening = 5;
    private const float LargeCardTime = 1;

    public DrawOpening Opening = null!;
    public SceneObject RewardObj = null!;
    public PrizeCard LargeCard = null!;

    /// <summary>Covers the screen once everything has been shown; a tap on it closes.</summary>
    public SceneObject ClickBg = null!;

    protected abstract IEnumerator Reveal();

    protected override void OnStart() => StartRoutine(Reveal());

    protected IEnumerator PlayOpening(float seconds) => Opening.Play(Data.Prizes.Any(prize => prize.IsRare), seconds);

    protected void ShowLarge(Prize prize)
    {
        RewardObj.SetActive(true);
        LargeCard.ShowOpen(prize);
    }

    /// <summary>Shows a new prize, then its collection, until the player closes that.</summary>
    protected IEnumerator Celebrate(Prize prize)
    {
        ShowLarge(prize);
        HomeUi.PlaySound("reward");
        yield return Wait.Seconds(LargeCardTime);
        RewardObj.SetActive(false);
        var state = prize.IsLevel ? Data.Setup.KitProgressPanel : Data.Setup.CharacterProgressPanel;
        var progress = CollectionProgress.Of(prize) with { Backdrop = Data.Setup.BackdropOf?.Invoke(prize.Kit) };
        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, progress);
        yield return Wait.Until(() => !UIManager.Instance.IsOpenPanel(state));
    }

    protected override void OnClosedByPlayer()
    {
        Data.Setup.Unseen.Value = "";
        Data.OnClosed?.Invoke();
    }
}
