/*
 * Keeps the key count above a board up to date and lets newly won goods fly to it first. OnStart
 * subscribes to key changes and prop purchases. OnKeys then chooses between a delayed flight,
 * which gets ShowKeys as its callback, and redrawing the text at once. ShowKeys also stores the
 * number of delay props owned, which Fly compares with the current number to see whether more have
 * come.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The strip above a board: keys, tips, extra time and the way to the rules.</summary>
public sealed class StairTopInfo : StairPanel
{
    private const float FlightDelay = 0.2f;
    private const int MostFlying = 9;

    private int delays;

    public Text KeyText = null!;
    public Image KeyIcon = null!;
    public SceneObject Tips = null!;
    public SceneObject Delays = null!;
    public SceneObject HelpBtn = null!;
    public GoodsCounter LastChip = null!;

    /// <summary>The guide's last step: the rules, with a word about them.</summary>
    public void OpenHelp() => HomeUi.Open<StairHelp>(Screens.Help, UIGroup.SECOND).OrNone()?.ShowGuide();

    protected override void OnStart()
    {
        this.Listen(Activity.KeysChanged, OnKeys);
        this.Listen(PayMgr.Instance.PropsBought, () =>
        {
            Ui.ShowAnimation([CommonAnimationType.Prop, CommonAnimationType.DelayTime], [Tips.Position, Delays.Position]);
            ShowKeys(); // The next keys must not let these props fly again.
        });
        if (Activity is ClimbTowerAroundWorldActivityManager tour) LastChip.Show(tour.PieceGoods);
        ShowKeys();
    }

    private void OnKeys(int change, int tickets, bool flies)
    {
        // A card tower flies keys only when the change asks for it, any other activity on every
        // gain. A change of 0 or less just redraws the text.
        if ((flies || Activity is not CardTower) && change > 0) CallLater(() => Fly(tickets), FlightDelay);
        else ShowKeys();
    }

    private void Fly(int tickets)
    {
        List<CommonAnimationType> kinds = [Screens.KeyFlight];
        var ends = new List<System.Numerics.Vector3> { KeyIcon.Owner.Position };
        // With 2 stored and 3 owned, a delay flies along with the keys. ShowKeys then stores 3, so
        // the next keys fly without it.
        if (PlayerDataManager.Instance.GetGoods(GoodsType.Delay) > delays)
        {
            kinds.Add(CommonAnimationType.DelayTime);
            ends.Add(Delays.Position);
        }

        // The lists kinds, ends and counts belong together by index, so whatever is added to one
        // must be added to all three.
        var counts = kinds.ConvertAll(_ => MostFlying);
        if (tickets > 0 && App.Current.World.FindComponent<StairTickets>() is { } button)
        {
            kinds.Add(CommonAnimationType.PuzzleModelCardVolumeTicket);
            ends.Add(button.Owner.Position);
            // One ticket flies as a single picture, two or more as 9.
            counts.Add(tickets == 1 ? 1 : MostFlying);
        }

        List<Sprite> pictures = Activity is not CardTower && KeyIcon.Sprite is { } own ? [own] : [];
        Ui.ShowAnimation(kinds, ends, UIGroup.SECOND, ShowKeys, pictures, counts);
    }

    private void ShowKeys()
    {
        delays = PlayerDataManager.Instance.GetGoods(GoodsType.Delay);
        // A negative key count is shown as 0.
        KeyText.Text = Texts.Progress(Math.Max(Activity.GetHadKeyCount(), 0), Activity.GetEveryDayFreeGiveKeyCount());
    }

    private void OnKeyClick()
    {
        var entry = new StairEntry(Route, Activity);
        if (Activity.IsFinished()) HomeUi.Tell(Texts.Get(TextId.StairEventFinished));
        else if (entry.MayPlay()) entry.OfferKey(() => { });
    }

    private void OnPropsClick() => Open(Screens.Props);

    private void OnHelpClick() => Open(Screens.Help);

    /// <summary>Only where the strip is part of a screen of its own, not of the activity bar.</summary>
    private void OnBackClick()
    {
        if (Route != PuzzleLevelEnterType.ClimbTowerAroundWorld)
        {
            ActivityBarExit.Close();
            return;
        }

        Ui.HideUI(Screens.Board);
        OverallActivityManager.Instance.OpenOverallActivityUI(Activity.Kind);
    }
}
