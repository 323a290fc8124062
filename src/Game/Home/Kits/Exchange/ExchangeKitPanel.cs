/*
 * Presents the kit that a level counts towards, with its progress and a button to its page. Init
 * takes the input, then OnStart finds the kit from the puzzle manager's last level, and pictures,
 * names, guide and progress follow from it. The bar later grows by the last level, either after
 * two timed waits or as soon as an interstitial of the puzzle's end closes. The button stores the
 * kit as the current one before it opens the page.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>Shows the kit that the last level belongs to, and leads there. The input true makes the first kit's dialog a guide.</summary>
public sealed class ExchangeKitPanel : DataPanelBase
{
    private const float OpenTime = 0.3f;
    private const float FillTime = 0.5f;

    public Text Title = null!;
    public Text YesText = null!;
    public Text KitName = null!;
    public Image KitImg = null!;
    public Image CharacterImg = null!;
    public Image PercentImg = null!;
    public Text PercentText = null!;
    public SceneObject SliderHeadImage = null!;
    public SceneObject CloseBtn = null!;
    public SceneObject KitImgGuide = null!;
    public SceneObject ClickItem = null!;
    public SceneObject TipBgImage = null!;
    public Sprite? NeutralPicture;

    private Kit kit;
    private bool isShowText;
    /// <summary>
    /// Set once an interstitial has closed; from then on OnAnimatorEnd no longer schedules the
    /// fill.
    /// </summary>
    private bool isShowInterstitial;
    private BundlePicture? kitPicture;
    private BundlePicture? characterPicture;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Two levels start the guide; the player is led through it only once.</summary>
    private bool IsToGuide => kit == Kit.Showa && isShowText && !KitGuide.IsDone;

    public override void Init(object? data) => SetTipTextShowStatus(data is true);

    public override void Reset()
    {
    }

    public void SetTipTextShowStatus(bool status) => isShowText = status;

    public void OnClickCloseCallBack()
    {
        // During the guide the kit button is the way out, so a close request is ignored here in
        // addition to the close button being hidden.
        if (!IsToGuide) UIManager.Instance.HideUI(GameState.ExchangeKitPanel);
    }

    public void OnClickExchangeKitCallBack()
    {
        if (kit == Kit.None) return;
        // OnStart writes 0 when the guide is shown, and 1 follows here when the player goes along
        // with it.
        if (IsToGuide) Player.SetKitInfoGuide(1);
        Player.CurrentKit = kit;
        UIManager.Instance.HideUI(GameState.ExchangeKitPanel);
        UIManager.Instance.GoTo(GameState.KitInfoPanel).OrNone()?.Get<KitInfoPanel>()?.IsAfterLevel = true;
        if (kit == Kit.EightyDaysAroundWorld) ClimbTowerAroundWorldActivityManager.Instance.SetEnterKitInfoWithRedPointStatus(true);
    }

    protected override void OnStart()
    {
        // Comes first, because IsToGuide and the steps below read the kit. A level that belongs to
        // no kit gives Kit.None, with which the kit button does nothing.
        kit = Player.GetKitDataByPuzzleName(PuzzleManager.Instance.LastLevel)?.KitIndex ?? Kit.None;
        if (IsToGuide) Player.SetKitInfoGuide(0);
        TipBgImage.SetActive(isShowText);
        KitImgGuide.SetActive(IsToGuide);
        ClickItem.SetActive(IsToGuide);
        CloseBtn.SetActive(!IsToGuide);
        ShowPictures();
        RefreshLanguage();
        var progress = KitProgress.Of(kit);
        // At 3 of 10 this shows 2/10 until UpdateProgressInfo runs, so that the player sees the
        // step just made. A complete kit shows its full count from the start.
        ShowProgress(progress.IsComplete ? progress : Before(progress));
        SliderHeadImage.SetActive(!progress.IsComplete);
        this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);
        this.Listen(AdsMgr.Instance.InterstitialClosed, On_InterstitialClose);
        CallLater(OnAnimatorEnd, OpenTime);
    }

    protected override void OnDestroyed()
    {
        kitPicture?.Release();
        characterPicture?.Release();
    }

    /// <summary>
    /// Held at 0, so that a kit with nothing finished doesn't show -1.
    /// </summary>
    private static KitProgress Before(KitProgress progress) => progress with { Finished = Math.Max(0, progress.Finished - 1) };

    /// <summary>
    /// An id without a character record is replaced, so it never reaches the picture's name.
    /// </summary>
    private static CharacterEnum KnownOr(int id, CharacterEnum fallback) =>
        CharacterDataManager.Instance.GetCharacterDataById(id) is null ? fallback : (CharacterEnum)id;

    private void ShowPictures()
    {
        // Without a kit no picture is made and the field stays null, which OnDestroyed allows for;
        // the same goes for a kit without a character.
        if (kit != Kit.None) (kitPicture = new BundlePicture(KitImg, NeutralPicture)).ShowKit(kit, IsToGuide ? "_Guide" : "");
        CharacterEnum? character = kit switch
        {
            Kit.EightyDaysAroundWorld => KnownOr(ClimbTowerAroundWorldActivityManager.Instance.CharacterID, CharacterEnum.LILI),
            Kit.Showa => CharacterEnum.YUKATE,
            _ => null,
        };
        CharacterImg.Owner.SetActive(character is not null);
        if (character is not null) (characterPicture = new BundlePicture(CharacterImg)).Show($"Charactor_{character}_level_kit");
    }

    private void RefreshLanguage()
    {
        Title.Text = KitLook.NameOf(kit);
        // The general text contains the kit's name, so the title has to be set in the new language
        // first.
        KitName.Text = kit switch
        {
            Kit.Showa => Texts.Get(TextId.KitExchangeShowa),
            Kit.BeerFestival => Texts.Get(TextId.KitExchangeBeerFestival),
            _ => Texts.Get(TextId.KitExchangeOther, Title.Text),
        };
        YesText.Text = Texts.Get(TextId.KitExchangeGo);
    }

    private void ShowProgress(KitProgress progress) => (PercentImg.FillAmount, PercentText.Text) = (progress.Ratio, progress.ToString());

    private void OnAnimatorEnd()
    {
        // Without an ad the fill starts 0.3 + 0.5 = 0.8 after OnStart. An interstitial that closes
        // within the first 0.3 keeps this call from being made.
        if (!isShowInterstitial) CallLater(UpdateProgressInfo, FillTime);
    }

    private void On_InterstitialClose(InterstitialScene scene)
    {
        isShowInterstitial = true;
        if (scene == InterstitialScene.PuzzleEnd) UpdateProgressInfo();
    }

    private void UpdateProgressInfo()
    {
        // The text shows the new count at once while the bar catches up: at 3 of 10 it reads 3/10
        // as the bar goes from 0.2 to 0.3.
        var progress = KitProgress.Of(kit);
        (PercentImg.FillAmount, PercentText.Text) = (Before(progress).Ratio, progress.ToString());
        // An interstitial that closes after the timed call was scheduled makes this method run
        // twice. The earlier fill is ended so that two don't drive the same bar.
        Animate.Kill(PercentImg);
        Animate.Float(PercentImg, () => PercentImg.FillAmount, ratio => PercentImg.FillAmount = ratio, progress.Ratio, FillTime);
        HomeUi.PlaySound("star");
    }
}
