/*
 * Shows one level or star material with the amount owned, and leads to the places that give it.
 * Init picks the content by goods type, and the button handlers then lead away from the dialog.
 * The mystery and second world handlers test whether their target is open before they close
 * anything. They and the store handler end in LeaveFor, while the daily task handler clears the
 * screen itself.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Characters;

/// <summary>Where the materials for levels and stars come from. Its input is the goods type.</summary>
public sealed class CharacterHowToGetNeedGoodsDialog : CharacterDialog
{
    public Image IconImage = null!;
    public Text GoodsNameText = null!;
    public Text GoodsNumText = null!;
    public SceneObject BagScrollContent = null!;
    public SceneObject NotebookScrollContent = null!;

    protected override GameState State => GameState.CharacterHowToGetNeedGoodsDialog;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        // The input must be a boxed GoodsType; null or a plain int returns here and leaves the
        // dialog's contents as they were.
        if (data is not GoodsType goods) return;
        IconImage.Sprite = CharacterUi.IconOf(goods);
        GoodsNameText.Text = GoodItemsManager.Instance.GetIconName(goods);
        GoodsNumText.Text = Texts.Get(TextId.CharacterGoodsOwned, Texts.Number(CharacterUi.CountOf(goods)));
        // Exactly one of the two contents is active: the notebook for Charactor_UpStar, the bag
        // for any other goods.
        BagScrollContent.SetActive(goods != GoodsType.Charactor_UpStar);
        NotebookScrollContent.SetActive(goods == GoodsType.Charactor_UpStar);
    }

    public void OnGoToDailyTask()
    {
        // Hiding all UI comes first, since it would otherwise take away the two screens shown
        // below.
        Ui.HideAllUI();
        CharacterUi.LeaveShow();
        Ui.ShowUI(GameState.MyWorld);
        Ui.ShowUI(GameState.DailyTaskPanel, UIGroup.SECOND);
    }

    public void OnGoToMysteryExp() => GoToMystery(MysteryPanelFromType.Level);

    public void OnGoToMysteryStarUp() => GoToMystery(MysteryPanelFromType.Star);

    public void OnGoToSecondWorld()
    {
        // Tested before the gallery and the dialog close, so a locked second world costs the
        // player nothing but a toast.
        if (!SecondWorldManager.Instance.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        HomeUi.Close(GameState.CharactorsPanel);
        LeaveFor(() => Ui.ShowUI(GameState.SecondWorldPanel));
    }

    public void OnGoToStore() => LeaveFor(() => PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Coin));

    private void GoToMystery(MysteryPanelFromType from)
    {
        var mystery = MysteryManager.Instance;
        // The pattern keeps the state as well as testing it, so that the toast can give the
        // condition for that very state.
        if (mystery.GetMysteryOpenState() is var state and not MysteryOpenState.OPEN)
        {
            Ui.ShowToast(mystery.GetOpenConditionDesc(state));
            return;
        }

        LeaveFor(() => CharacterUi.Open(GameState.MysteryPanel, from));
    }

    /// <summary>
    /// Closes the dialog before the target opens, so a check that may refuse the trip belongs
    /// before this call.
    /// </summary>
    private void LeaveFor(Action open)
    {
        Close();
        CharacterUi.LeaveShowFor(open);
    }
}
