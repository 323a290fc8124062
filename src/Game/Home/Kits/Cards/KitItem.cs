using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Home;

/// <summary>The box of one kit: what is inside and how much of it is built. A tap opens the kit detail screen.</summary>
public class KitItem : Component
{
    public Image box = null!;
    public Image backdrop = null!;
    public Image titleimg = null!;
    public Text kitName = null!;
    public Text componentNum = null!;
    public Text SlicesNum = null!;
    public SceneObject finishPercent = null!;
    public Image Fill = null!;
    public Text percentText = null!;
    public SceneObject FinishObj = null!;
    public SceneObject buyBtn = null!;
    public Text buyPrice = null!;
    public Image kitRarityImg = null!;
    public Image kitRarityIconImg = null!;
    public SceneObject redDot = null!;
    public Sprite? planPaper;
    public Sprite? daylight;
    public Sprite? neutralPicture;

    /// <summary>The colour of the box for each category, from the first.</summary>
    public List<Color> boxColors = [];

    private BundlePicture? picture;

    public Kit kit { get; private set; }

    /// <summary>The coins that unlock all levels that are still locked.</summary>
    public int GoldNum => Player.LevelsOf(kit).Where(level => !Player.GetIsUnLock(level)).Sum(level => Player.GetPayNum(level));

    /// <summary>Activities sell their kits in their own ways.</summary>
    protected virtual bool CanBeBought => Player.GetKitDataById(kit) is { kitType: KitType.Coin } && GoldNum > 0;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static SceneObject TemplateOf(bool isActivity) =>
        Resources.Load<SceneObject>(isActivity ? "prefab/UI/Kit/kitActivityItem" : "prefab/UI/Kit/kitShowItem")!;

    /// <summary>Binds the card to a kit; a list may do that again and again.</summary>
    public void SetKitName(Kit kitIndex)
    {
        (kit, Name) = (kitIndex, $"item_{kitIndex}");
        refresh();
    }

    public virtual void refresh()
    {
        if (IsDestroyed || Player.GetKitDataById(kit) is not { } data) return;
        box.Color = boxColors[Math.Clamp((int)data.classification - 1, 0, boxColors.Count - 1)];
        kitName.Text = Texts.Get(data.kitNameID);
        componentNum.Text = Texts.Labelled(TextId.KitModels, data.ModelCount);
        SlicesNum.Text = Texts.Labelled(TextId.KitPieces, data.kitSlice);
        ShowProgress(KitProgress.Of(kit));
        buyBtn.SetActive(CanBeBought);
        buyPrice.Text = Texts.Number(GoldNum);
        KitLook.ShowRarity(kit, kitRarityImg, kitRarityIconImg);
        redDot.SetActive(CharacterSublimationManager.Instance.IsRedDotByKitPanel(kit));
        ShowCompanions(Owner.GetBelow<KitCompanions>(withInactive: true)!);
    }

    public void OnClickKitInfoCallBack()
    {
        var arena = ArenaManager.Instance;
        Player.currentKit = kit;
        if (!arena.IsContainsKitId(kit))
        {
            OpenKitInfoPanel();
            return;
        }

        var wanted = kit;
        arena.RequestBattleAreaGloableData(_ =>
        {
            // The card may show another kit by now.
            if (!IsDestroyed && kit == wanted) OpenKitInfoPanel();
        });
        arena.RequestArenaShopList();
    }

    public void OnClickBuyKitCallBack()
    {
        // The card may show another kit by the time that the server answers.
        var bought = kit;
        Payment.Offer(GoodsType.Coin, GoldNum, () =>
        {
            foreach (var level in Player.LevelsOf(bought)) Player.SetUnLockState(level, true);
            refresh();
        });
    }

    protected override void OnCreated()
    {
        picture = new BundlePicture(titleimg, neutralPicture);
        this.Listen(LanguageManager.refreshLanguage, refresh);
    }

    protected override void OnDestroyed() => picture?.Release();

    /// <summary>The model makes room for the kit's character, and stands in the middle without one.</summary>
    private void ShowCompanions(KitCompanions companions)
    {
        companions.Show(kit);
        titleimg.Rect!.Pivot = new Vector2(companions.HasCharacter ? 0 : 0.5f, 0.5f);
    }

    private void ShowProgress(KitProgress progress)
    {
        finishPercent.SetActive(!progress.IsComplete);
        FinishObj.SetActive(progress.IsComplete);
        (percentText.Text, Fill.FillAmount) = (progress.ToString(), progress.Ratio);
        backdrop.Sprite = progress.IsComplete ? daylight : planPaper;
        picture?.ShowKit(kit, progress.IsComplete);
    }

    private void OpenKitInfoPanel()
    {
        if (kit == Kit.EightyDaysAroundWorld && redDot.ActiveSelf)
            ClimbTowerAroundWorldActivityManager.Instance.SetEnterKitInfoWithRedPointStatus(true);
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }
}
