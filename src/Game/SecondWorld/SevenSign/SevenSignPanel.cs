/*
 * Draws the seven days' screen from SevenSignManager and sends the player on to tasks and kits.
 * OnStart draws what is already known and asks the server; later replies come back through the
 * Refreshed signal, which redraws everything for curDay. The tabs change curDay through
 * OnSelectDay, and the task items call back into Explain, Fly and GoToTask. Closing the mystery
 * panel or the character list asks for new counts, as tasks may have advanced there.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The fair of the first seven days: a pennant for each day, its tasks, and the boxes that their tokens open.</summary>
public sealed class SevenSignPanel : Component
{
    public Text KitNameText = null!;
    public Text LeftTimeText = null!;
    public Text TokenNumText = null!;
    public SceneObject TokenImage = null!;
    public Text Tip2Text = null!;
    public RewardPicture RoleImage = null!;
    public List<SevenSignTabItem> Tabs = [];

    /// <summary>Hidden; every task is a copy of it.</summary>
    public SevenSignTaskItem TaskItem = null!;
    public ScrollView Tasks = null!;
    public SevenSignLevelExchange Boxes = null!;
    public RewardTip Tip = null!;
    public TopInfoUI TopInfoUI = null!;

    /// <summary>
    /// Counts from 1, like the days of the tasks. Only ChooseDay and OnSelectDay change it, so a
    /// plain redraw keeps the player's choice.
    /// </summary>
    private int curDay = 1;

    private static SevenSignManager Sign => SevenSignManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>Closes the seven days' screens and shows my world.</summary>
    public static void Close()
    {
        // Does nothing when the panel is not open, so a late end dialog does not pull the player
        // out of another screen into my world.
        if (!Ui.IsOpenPanel(GameState.SevenSignPanel)) return;
        HomeUi.Close(GameState.SevenSignGiftBagPanel, GameState.SevenSignRewardPanel, GameState.SevenSignPanel);
        if (!Ui.IsOpenPanel(GameState.MyWorld)) Ui.ShowUI(GameState.MyWorld);
    }

    public void OnCloseBtnClick() => Close();

    public void OnGotoKitBtnClick()
    {
        PlayerDataManager.Instance.CurrentKit = Sign.CurrentActivityKit;
        Ui.GoTo(GameState.KitInfoPanel);
    }

    public void Explain(SceneObject reward, GoodsType goods) =>
        Tip.Explain(reward, GoodItemsManager.Instance.GetIconName(goods), GoodItemsManager.Instance.GetGoodsDescription(goods));

    /// <summary>Lets rewards fly to their counters.</summary>
    public void Fly(IEnumerable<CBagItem> rewards, Action? onArrived = null)
    {
        // A kind flies once however many stacks of it were won: two stacks of coins and one of
        // tokens give two flights.
        var goods = rewards.Select(item => (GoodsType)item.itemId).Distinct().ToList();
        // With no rewards nothing flies and onArrived is not called.
        if (goods.Count == 0) return;
        var targets = goods.ConvertAll(kind => kind switch
        {
            GoodsType.Coin => TopInfoUI.GetCoinPos(),
            GoodsType.SevenSignToken => Sign.SevenSignTokenPos,
            _ => TopInfoUI.GetPlayerIconPos(),
        });
        Ui.ShowAnimation(
            goods.ConvertAll(Ui.GetAnimationTypeByGoodsType), targets, UIGroup.SECOND, onArrived,
            goods.ConvertAll(kind => RewardPicture.IconOf(kind)!));
    }

    protected override void OnCreated()
    {
        this.Listen(Sign.Refreshed, Refresh);
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        this.Listen(MysteryManager.Instance.PanelClosed, Recount);
        this.Listen(GuideHelper.Instance.CharacterListClosed, Recount);
    }

    protected override void OnStart()
    {
        ChooseDay();
        Refresh();
        Sign.RequestSevenSignGlobalData(ActivityDialogs.Quiet, OnSevenSignConfigDataRefresh);
    }

    /// <summary>A task may have been finished on a screen above this one.</summary>
    private static void Recount() => Sign.RequestSevenSignGlobalData(SendOptions.Silent);

    private void OnSevenSignConfigDataRefresh(NetReply<SevenSignGlobalData> reply)
    {
        // The panel may be gone by the time the reply comes. Otherwise Accept deals with a bad
        // reply, and giving up there closes the screens.
        if (this == null || !Sign.Accept(reply, Close)) return;
        ChooseDay();
        // Refreshed has already caused a draw, but with the old curDay; the day chosen from the
        // new count needs another.
        Refresh();
        Sign.ShowGetPlayerPanel();
    }

    /// <summary>
    /// Opens on the latest day reached: 0 login days, as before the first reply, gives day 1, and 9
    /// gives day 7.
    /// </summary>
    private void ChooseDay() => curDay = Math.Clamp(Sign.HasLoginDays, 1, SevenSignManager.TotalDays);

    private void Refresh()
    {
        KitNameText.Text = LevelNames.Of(Sign.CurrentActivityKit);
        // Stored on the manager because Fly reads it as the target of tokens; a redraw keeps it in
        // line with where the image now is.
        Sign.SevenSignTokenPos = TokenImage.Rect!.WorldCentre;
        TokenNumText.Text = Texts.Number(PlayerDataManager.Instance.GetGoods(GoodsType.SevenSignToken));
        Tip2Text.Text = Sign.GetShowTipByUserLoginDay(Sign.HasLoginDays)[1];
        if (Sign.NextCharacter(Sign.HasLoginDays) is { } character)
            RoleImage.ShowBundle(CharacterPictures.FullBody(character), CharacterPictures.FullBody(character));
        if (Sign.End is { } end) Countdown.Show(LeftTimeText, end, onEnded: Sign.ActivityEndDialog);
        // Tabs count from 0 and days from 1, so the first tab is day 1.
        for (var i = 0; i < Tabs.Count; i++) Tabs[i].Show(i + 1, isSelected: i + 1 == curDay, OnSelectDay);
        TaskItem.ShowCopies(Sign.GetPlayerTaskDataListByDayIndex(curDay), (item, task) => item.Show(task, this));
        Boxes.Show(this);
    }

    private void OnSelectDay(int day)
    {
        curDay = day;
        Tip.Close();
        Refresh();
        // Set here and not in Refresh, so that new data from the server does not move a list that
        // the player is scrolling.
        Tasks.VerticalPosition = 1;
    }

    internal void GoToTask(SevenSignTaskType type)
    {
        // The arena needs its season before it can be entered, so it is requested first and the
        // screen is left only in EnterArena. Other tasks need no such reply.
        if (type == SevenSignTaskType.JoinArena) ArenaEntry.Request(EnterArena);
        else SevenSignRoutes.Follow(type);
    }

    private void EnterArena(ArenaGloableMessageParse season)
    {
        // The season can arrive after the player has closed this panel, and must not drag them
        // into the arena then.
        if (IsDestroyed) return;
        Ui.GoTo(() =>
        {
            Ui.HideUI(GameState.SevenSignPanel);
            ArenaEntry.Enter(season);
        });
    }
}
