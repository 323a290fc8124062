/*
 * Lets the player fill a task's places with characters and asks the server to dispatch them. The
 * ids in chosen are the state: cards, filled places and the automatic choice change it, and
 * Refresh redraws list, places, reward and button from it. The manager sends the request; an
 * accepted reply replaces this panel with the animation dialog, while leaving without one goes
 * through Close, which raises BattleClosed. When a guide is due, its steps 5 to 7 point here to
 * the first place, a character and the dispatch button.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>Chooses who goes on a task, and sends them.</summary>
public sealed class MysteryGoBattlePanel : DataPanelBase, IListRows
{
    private const int Columns = 4;
    private const float GuideDelay = 0.3f;

    /// <summary>
    /// Order matters: the id at index i sits in place i. Taking 8 out of 5, 8, 2 moves 2 to place
    /// 1, where it shows the bonus of that place.
    /// </summary>
    private readonly List<int> chosen = [];
    private readonly SceneObject rowTemplate = Resources.Load<SceneObject>("prefab/UI/Mystery/CharactorRow")!;

    private MysteryBaseData task = null!;
    private List<CharacterData> listed = [];

    public Text Title = null!;
    public Text Needs = null!;
    public RewardPicture PlacePicture = null!;
    public MysteryReward Reward = null!;
    public List<SelectedItem> Places = [];
    public RecyclingList Cards = null!;
    public Button DispatchBtn = null!;

    /// <summary>
    /// Rounds up: 9 characters give (9 + 3) / 4 = 3 rows, and an empty list gives 0.
    /// </summary>
    int IListRows.Count => (listed.Count + Columns - 1) / Columns;

    private static MysteryManager Mystery => MysteryManager.Instance;

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public override void Init(object? data) => task = (MysteryBaseData)data!;

    public override void Reset()
    {
    }

    SceneObject IListRows.TemplateOf(int index) => rowTemplate;

    void IListRows.Bind(SceneObject row, int index)
    {
        foreach (var (column, card) in row.Children.Index())
        {
            var position = index * Columns + column;
            // The last row may be partly filled, and a row can be bound again, so visibility is
            // set both ways. With 9 characters, row 2 column 1 is position 9 and is hidden.
            card.SetActive(position < listed.Count);
            if (position < listed.Count) Show(card.Get<MysteryCharacterItem>()!, listed[position]);
        }
    }

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => Refresh());
        Title.Text = Texts.Get(TextId.LabelledValue, MysteryWords.TitleOf(task.Id), LevelNames.Of(MysteryPlaces.Of(task)));
        PlacePicture.ShowLevel(MysteryPlaces.Of(task));
        Needs.Text = $"{Texts.Get(TextId.MysteryNeeds)} {MysteryWords.NeedsOf(task.Row)}";
        Refresh();
        CallLater(ShowGuide, GuideDelay);
    }

    private List<CharacterData> ListCharacters()
    {
        var (stars, sparks) = task.Row.NeededStars;
        return Characters.GetCharactorDatasForMysteryAfterFilterAndSort(task.Type, task.Row.dispatchRoleLevel, stars, sparks);
    }

    private void Refresh()
    {
        // Must come before Cards.Show, because the row count and Bind read this list.
        listed = ListCharacters();
        Cards.Show(this);
        for (var i = 0; i < Places.Count; i++) ShowPlace(i);
        Reward.ShowCopies(MysteryTaskItem.RewardsOf(task), (tile, reward) => tile.Show(task, reward.Goods, reward.Count, chosen.Count));
        DispatchBtn.IsFaded = chosen.Count == 0;
    }

    private void ShowPlace(int index)
    {
        var place = Places[index];
        place.Owner.SetActive(index < task.Row.rolePositionCount);
        place.Show(index < chosen.Count ? Characters.GetCharacterDataById(chosen[index]) : null, isOpen: true, Toggle);
        place.ScoreText.Text = index < chosen.Count ? "+" + Texts.Number(AddedByNext(index)) : "";
    }

    /// <summary>
    /// The gain from one more character, as a difference of totals: if two add 30 and three add 50,
    /// the third shows 20.
    /// </summary>
    private int AddedByNext(int count) =>
        task.Row.AddedBy(count + 1, MysteryManager.IsVip) - task.Row.AddedBy(count, MysteryManager.IsVip);

    private void Show(MysteryCharacterItem card, CharacterData character)
    {
        var isFree = character.Dispatch.IsCanSelectForDispatch(task.Type);
        var isChosen = chosen.Contains(character.Id);
        // Being on a task is tested before a missing level or stars. OnCardClick keeps the same
        // order, so the card and the toast agree.
        var obstacle = isFree ? 0 : character.Dispatch.IsHasDispatched(task.Type) ? TextId.MysteryOnTask : TextId.MysteryNotReady;
        card.Show(character, isChosen, obstacle, !isFree || isChosen ? 0 : AddedByNext(chosen.Count), OnCardClick);
    }

    private void OnCardClick(int id)
    {
        if (Characters.GetCharacterDataById(id) is not { } character) return;

        if (character.Dispatch.IsCanSelectForDispatch(task.Type)) Toggle(id);
        else if (character.Dispatch.IsHasDispatched(task.Type)) HomeUi.Toast(TextId.MysteryAlreadyOnTask);
        else if (!character.Dispatch.IsRoleLevelCanDispatch)
            UIManager.Instance.ShowToast(Texts.Get(TextId.MysteryLevelTooLow, task.Row.dispatchRoleLevel));
        else UIManager.Instance.ShowToast(MysteryWords.StarsMissingFor(task.Row));
    }

    private void Toggle(int id)
    {
        // Remove is also the test: true means the id was chosen and is now out. The limit
        // therefore applies only to adding; with 3 positions but 2 place objects it is 2.
        if (!chosen.Remove(id))
        {
            if (chosen.Count >= Math.Min(task.Row.rolePositionCount, Places.Count)) return;

            chosen.Add(id);
            HomeUi.PlaySound("pick");
        }

        Refresh();
        if (chosen.Count > 0) PointTo(step: 7, DispatchBtn.Owner, OnDispatchClick);
    }

    /// <summary>The best who are free.</summary>
    private void OnAutoClick()
    {
        // A choice made by hand is dropped. ListCharacters sets the order, and the first free
        // characters in it fill the places.
        chosen.Clear();
        chosen.AddRange(ListCharacters().Where(character => character.Dispatch.IsCanSelectForDispatch(task.Type))
            .Take(Math.Min(task.Row.rolePositionCount, Places.Count)).Select(character => character.Id));
        if (chosen.Count == 0) HomeUi.Toast(TextId.MysteryNobody);
        else HomeUi.PlaySound("pick");
        Refresh();
    }

    private void OnDispatchClick()
    {
        if (chosen.Count == 0)
        {
            HomeUi.Toast(TextId.MysteryChooseFirst);
            return;
        }

        // Sends a copy, since chosen can still change before the reply comes.
        Mystery.RequestOnMysteryDispatchResData(task, [.. chosen], reply =>
        {
            // The panel may be gone when the reply comes. Close is handed over only for a refusal;
            // after another failure it is not, and the choice is kept.
            if (this == null || !ActivityDialogs.Accept(reply, reply.IsRefused ? Close : null)) return;

            HomeUi.Close(GameState.MysteryGoBattlePanel);
            UIManager.Instance.ShowUIWithInputData(GameState.DispatchAnimationDialog, UIGroup.SECOND, reply.Data);
        });
    }

    private void OnCloseClick()
    {
        // While a guide step holds the screen, closing is ignored, or the step would lose its
        // target.
        if (!UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) Close();
    }

    private void Close()
    {
        HomeUi.Close(GameState.MysteryGoBattlePanel);
        Mystery.NoteBattlePanelClosed();
    }

    private void ShowGuide() => PointTo(step: 5, Places[0].Owner, () => CallLater(PointToCharacter, GuideDelay));

    private void PointToCharacter()
    {
        // Without a card or a listed character, step 6 is not shown. The first card found stands
        // for listed[0], whose id is fixed now for the later tap.
        if (Cards.Owner.GetAllBelow<MysteryCharacterItem>().FirstOrDefault().OrNone() is { } card && listed is [var first, ..])
            PointTo(step: 6, card.Owner, () => OnCardClick(first.Id));
    }

    private void PointTo(int step, SceneObject target, Action onTap)
    {
        if (Mystery.IsMysteryGuideCanShowAndGetType(out var type))
            Mystery.ShowMysteryGuideDialog(type, step, default, false, target, onTap);
    }
}
