/*
 * Shows the wall and plays the draws. Load queries the state, and ShowWall lays it out as covered
 * and open cells. A button leads to Draw, which blocks the page and asks the manager; OnDrawn
 * paints the new cells one after another, and EndDraw lifts the block. If the wall is done,
 * EndDraw shows the model and ShowNextWall follows. The manager's Changed signal refreshes only
 * the offers, so a reply does not uncover cells ahead of their animation.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>The graffiti room's tab: the wall of the present floor, the brushes that paint it, and the gifts on the way.</summary>
public sealed class GraffitiChamberPanel : EventTab
{
    private const string Pictures = "TextureUI/Activity/GraffitiChamber/PuzzleLevelImg/";
    private const float BarSeconds = 1.2f;
    private const float PauseBetweenCells = 0.18f;

    /// <summary>Until the won model covers the wall.</summary>
    private const float SecondsToReward = 0.5f;

    public Text FloorsNumberTxt = null!;
    public Image GraffitiPuzzleAllImage = null!;
    public SceneObject GraffitiPuzzleRoot = null!;
    public SceneObject GiftsSlider = null!;
    public Image Fill = null!;
    public Text TotalNumber = null!;
    public GraffitiChamberGiftItem GiftItem = null!;
    public SceneObject FreeDrawAPenBtn = null!;
    public Text FreeCellsText = null!;
    public SceneObject DrawAPenBtn = null!;
    public SceneObject DrawMorePensBtn = null!;
    public Text DrawMorePensNum = null!;

    private GraffitiChamberGridPuzzleItem[] cells = [];

    protected override CalendarActivity Activity => Room;

    protected override VipEnterType Vip => VipEnterType.GraffitiChamber;

    private static GraffitiChamberManager Room => GraffitiChamberManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Counts the cells as they look on screen, not as the state has them; during a draw the two
    /// differ until the painting is over.
    /// </summary>
    private int Hidden => cells.Count(cell => !cell.IsOpen);

    public override void Load() => Room.Query(reply =>
    {
        // The test of this is for a reply that comes after the panel was destroyed.
        if (this == null || !ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) return;

        // The block may still be on from Draw, because OnDrawn passes Load as the follow-up of a
        // reply that is not accepted.
        Block(false);
        ShowWall(reply.Data!);
        Greet();
    });

    /// <summary>
    /// ShowWall and OnDrawn pair these cells with gridData by position, so their order in the scene
    /// has to match the server's.
    /// </summary>
    protected override void OnCreated() => cells = [.. GraffitiPuzzleRoot.GetAllBelow<GraffitiChamberGridPuzzleItem>(withInactive: true)];

    protected override void OnStart()
    {
        this.Listen(Room.Changed, ShowOffers);
        base.OnStart();
    }

    private static void OpenHelp(bool isGuide)
    {
        var rules = string.Join('\n', Texts.Get(TextId.GraffitiRuleBrushes), Texts.Get(TextId.GraffitiRuleModel),
            Texts.Get(TextId.GraffitiRuleGifts, Room.Data?.giftMaxProgress ?? 0));
        Ui.ShowUIWithInputData(
            GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(0, true, GuideIdType.GraffitiChamber, isGuide, rules));
    }

    /// <summary>At most one thing greets the player.</summary>
    private void Greet()
    {
        // Leftovers are tested first because they imply that all models are won; the other way
        // round this panel would not open.
        if (Room.HasLeftovers) Ui.ShowUI(GameState.GraffitiChamberEndExchangePanel, UIGroup.SECOND);
        else if (Room.IsUnlockedAllKit()) OverallActivityManager.Instance.RefreshOverallActivity();
        else Greet(Guide);
    }

    private EventGuide Guide => new(
        GuideIdType.GraffitiChamber, TextId.GraffitiRoom, Room, GraffitiPuzzleAllImage.Owner, HelpBtn, () => OpenHelp(true));

    private void ShowWall(GraffitiChamberGlobalData state)
    {
        var picture = $"{Pictures}IMG_{state.floorsLevelId}";
        GraffitiPuzzleAllImage.Sprite = Resources.Load<Sprite>(picture);
        var drawing = Resources.Load<Sprite>(picture + "_gray");
        // Zip stops at the shorter list, so a surplus cell keeps its look. A state other than
        // NotOpen shows the cell as open, including CanReceive.
        foreach (var (cell, data) in cells.Zip(state.gridData))
        {
            cell.Cover(drawing, GraffitiPuzzleAllImage.Owner.Position);
            cell.Show(data.openGridState != OpenGridState.NotOpen);
        }

        FloorsNumberTxt.Text = $"{state.floorsNum}/{state.floorsMaxNum}";
        Fill.FillAmount = ShareOf(state);
        ShowOffers();
    }

    private void ShowOffers()
    {
        // Changed can be raised before a first reply has given a state, for instance when a
        // purchase adopts its goods.
        if (Room.Data is not { } state) return;

        TotalNumber.Text = $"{state.giftProgress}/{state.giftMaxProgress}";
        GiftItem.ShowCopies(state.giftData, (item, gift) => item.Show(gift, GiftsSlider.Rect!.Width, state.giftMaxProgress));
        FreeDrawAPenBtn.SetActive(state.brushFreeTimes > 0);
        FreeCellsText.Text = $"{state.brushFreeTimes}";
        DrawAPenBtn.SetActive(state.brushFreeTimes == 0);
        DrawMorePensNum.Text = Texts.Times(Hidden);
        // With one cell hidden this button would do the same as the single brush, so it needs at
        // least two.
        DrawMorePensBtn.SetActive(Hidden > 1);
    }

    private void OnFreeDrawAPenBtnClick() => Draw(brushes: 0);

    private void OnDrawAPenBtnClick() => Draw(brushes: 1);

    private void OnDrawMorePensBtnClick() => Draw(Hidden);

    private void Draw(int brushes)
    {
        // A free draw asks for 0 brushes and passes even with none in stock. With 2 brushes and 5
        // hidden cells, the button for all of them opens the brush offer instead of sending a
        // request.
        if (DrawGoods.CountOf(GoodsType.TuYa_Brush) < brushes)
        {
            GraffitiOffers.SellBrush();
            return;
        }

        // Stays on until EndDraw or Load, so that no second draw starts while cells are being
        // painted.
        Block(true);
        Room.Draw(brushes, OnDrawn);
    }

    private void OnDrawn(NetReply<GraffitiChamberGlobalData> reply)
    {
        if (this == null || !ActivityDialogs.Accept(reply, Load)) return;

        var state = reply.Data!;
        // CanReceive marks the cells to paint for this draw. The index delays each one: three
        // cells start at 0, 0.18 and 0.36 seconds.
        var latest = cells.Zip(state.gridData).Where(cell => cell.Second.openGridState == OpenGridState.CanReceive).ToList();
        for (var i = 0; i < latest.Count; i++) latest[i].First.Paint(i * PauseBetweenCells);

        // The bar moves from its present fill to the new share, independently of the cells.
        Animate.Float(this, () => Fill.FillAmount, share => Fill.FillAmount = share, ShareOf(state), BarSeconds);
        // Waits a pause for each cell plus one full painting: for three cells 0.54 seconds and
        // PaintSeconds. A shorter wait would end the draw before the last cell is done.
        CallLater(() => EndDraw(state), latest.Count * PauseBetweenCells + GraffitiChamberGridPuzzleItem.PaintSeconds);
    }

    private void EndDraw(GraffitiChamberGlobalData state)
    {
        Block(false);
        // Needed although Changed has run it already: at that time the new cells were still
        // covered, so Hidden was too high.
        ShowOffers();
        // A wall with a covered cell left goes on; the model appears only when all are open.
        if (state.gridData.Exists(cell => cell.openGridState == OpenGridState.NotOpen)) return;

        ShowModel((PuzzleName)state.prefloorsLevelId);
        CallLater(() => ShowNextWall(state), SecondsToReward);
    }

    /// <summary>The reply names the next floor already. The last wall stays.</summary>
    private void ShowNextWall(GraffitiChamberGlobalData state)
    {
        // During the half second another reply may have brought a newer state, which this one must
        // not paint over. Equal level ids mean that no further wall follows.
        if (state != Room.Data || state.floorsLevelId == state.prefloorsLevelId) return;

        // The cells in the reply are those of the finished wall and would leave the new one
        // uncovered. The state is the one the manager holds, so its Data changes with it.
        state.gridData = [.. state.gridData.Select(cell => cell with { openGridState = OpenGridState.NotOpen })];
        ShowWall(state);
    }

    private void ShowModel(PuzzleName level) => Ui.ShowUIWithInputData(
        GameState.GraffitiChamberRewardPanel, UIGroup.SECOND, new WonModel(level, Load) { CanBuildNow = true });

    private void OnComeOnGiftBtnClick() => GraffitiOffers.SellPack();

    private void OnSeeMoreDetailsCallBack() => Room.OpenDetails();

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);

    /// <summary>
    /// The cast avoids integer division: 3 of 12 gives 0.25, not 0. The lower bound of 1 avoids a
    /// division by zero when no maximum is set.
    /// </summary>
    private static float ShareOf(GraffitiChamberGlobalData state) => state.giftProgress / (float)Math.Max(state.giftMaxProgress, 1);
}
