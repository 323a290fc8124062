using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Home;

/// <summary>The box of one kit: what is inside and how much of it is built. A tap opens the kit detail screen.</summary>
public class KitItem : Component
{
    public Image Box = null!;
    public Image Backdrop = null!;
    public Image Titleimg = null!;
    public Text KitName = null!;
    public Text ComponentNum = null!;
    public Text SlicesNum = null!;
    public SceneObject FinishPercent = null!;
    public Image Fill = null!;
    public Text PercentText = null!;
    public SceneObject FinishObj = null!;
    public SceneObject BuyBtn = null!;
    public Text BuyPrice = null!;
    public Image KitRarityImg = null!;
    public Image KitRarityIconImg = null!;
    public SceneObject RedDot = null!;
    public Sprite? PlanPaper;
    public Sprite? Daylight;
    public Sprite? NeutralPicture;

    /// <summary>The colour of the box for each category, from the first.</summary>
    public List<Color> BoxColors = [];

    private BundlePicture? picture;

    public Kit Kit { get; private set; }

    /// <summary>The coins that unlock all levels that are still locked.</summary>
    public int GoldNum => Player.LevelsOf(Kit).Where(level => !Player.GetIsUnlocked(level)).Sum(level => Player.GetPayNum(level));

    /// <summary>Activities sell their kits in their own ways.</summary>
    protected virtual bool CanBeBought => Player.GetKitDataById(Kit) is { KitType: KitType.Coin } && GoldNum > 0;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static SceneObject TemplateOf(bool isActivity) =>
        Resources.Load<SceneObject>(isActivity ? "prefab/UI/Kit/kitActivityItem" : "prefab/UI/Kit/kitShowItem")!;

    /// <summary>Binds the card to a kit; a list may do that again and again.</summary>
    public void SetKitName(Kit kitIndex)
    {
        (Kit, Name) = (kitIndex, $"item_{kitIndex}");
        Refresh();
    }

    public virtual void Refresh()
    {
        if (IsDestroyed || Player.GetKitDataById(Kit) is not { } data) return;
        Box.Color = BoxColors[Math.Clamp((int)data.Classification - 1, 0, BoxColors.Count - 1)];
        KitName.Text = Texts.Get(data.KitNameID);
        ComponentNum.Text = Texts.Labelled(TextId.KitModels, data.ModelCount);
        SlicesNum.Text = Texts.Labelled(TextId.KitPieces, data.KitSlice);
        ShowProgress(KitProgress.Of(Kit));
        BuyBtn.SetActive(CanBeBought);
        BuyPrice.Text = Texts.Number(GoldNum);
        KitLook.ShowRarity(Kit, KitRarityImg, KitRarityIconImg);
        RedDot.SetActive(CharacterSublimationManager.Instance.IsRedDotByKitPanel(Kit));
        ShowCompanions(Owner.GetBelow<KitCompanions>(withInactive: true)!);
    }

    public void OnClickKitInfoCallBack()
    {
        var arena = ArenaManager.Instance;
        Player.CurrentKit = Kit;
        if (!arena.IsContainsKitId(Kit))
        {
            OpenKitInfoPanel();
            return;
        }

        var wanted = Kit;
        arena.RequestBattleAreaGlobalData(_ =>
        {
            // The card may show another kit by now.
            if (!IsDestroyed && Kit == wanted) OpenKitInfoPanel();
        });
        arena.RequestArenaShopList();
    }

    public void OnClickBuyKitCallBack()
    {
        // The card may show another kit by the time that the server answers.
        var bought = Kit;
        Payment.Offer(KitName.Text, GoodsType.Coin, GoldNum, () =>
        {
            foreach (var level in Player.LevelsOf(bought)) Player.SetUnlockState(level, true);
            Refresh();
        });
    }

    protected override void OnCreated()
    {
        picture = new BundlePicture(Titleimg, NeutralPicture);
        this.Listen(LanguageManager.LanguageChanged, Refresh);
    }

    protected override void OnDestroyed() => picture?.Release();

    /// <summary>The model makes room for the kit's character, and stands in the middle without one.</summary>
    private void ShowCompanions(KitCompanions companions)
    {
        companions.Show(Kit);
        Titleimg.Rect!.Pivot = new Vector2(companions.HasCharacter ? 0 : 0.5f, 0.5f);
    }

    private void ShowProgress(KitProgress progress)
    {
        FinishPercent.SetActive(!progress.IsComplete);
        FinishObj.SetActive(progress.IsComplete);
        (PercentText.Text, Fill.FillAmount) = (progress.ToString(), progress.Ratio);
        Backdrop.Sprite = progress.IsComplete ? Daylight : PlanPaper;
        picture?.ShowKit(Kit, progress.IsComplete);
    }

    private void OpenKitInfoPanel()
    {
        if (Kit == Kit.EightyDaysAroundWorld && RedDot.ActiveSelf)
            ClimbTowerAroundWorldActivityManager.Instance.SetEnterKitInfoWithRedPointStatus(true);
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }
}
