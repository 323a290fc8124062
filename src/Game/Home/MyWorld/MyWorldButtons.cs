using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>My world's own buttons: characters, daily gacha, pet home and the strip of the seven-day sign-in.</summary>
public sealed class MyWorldButtons : Component
{
    private const int TicksPerTip = 3;

    public RedDot charactorsRedPointObj = null!;
    public SceneObject dailyGachaBtnObj = null!;
    public SceneObject dailyGachaRedPointObj = null!;
    public RedDot pethomeRedPointObj = null!;
    public SceneObject petLockObj = null!;
    public SceneObject sevenSignBtnObj = null!;
    public SceneObject sevenSignRedPointObj = null!;
    public Image charactorImg = null!;
    public Text tipText = null!;

    private BundlePicture? character;
    private int ticks;

    private static UIManager Ui => UIManager.Instance;

    private static SevenSignManager SevenSign => SevenSignManager.Instance;

    public void OnClickCharactors() => Ui.ShowCharactorsPanelByEnterType();

    public void OnClickDailyGacha() => Ui.ShowUI(GameState.DailyGachaPanel);

    public void OnClickSevenSign() => Ui.ShowUI(GameState.SevenSignPanel);

    public void OnPetBtnCallBack()
    {
        var home = PetHomeManager.Instance;
        if (!home.IsFunctionUnlock())
        {
            HomeUi.Tell(Texts.Get(TextId.PetHomeLockedUntil, GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.PetHome)));
            return;
        }

        home.LoadPetHomeScene(HomeJumpToScene.None);
    }

    protected override void OnCreated()
    {
        this.Listen(DailyGachaManager.Instance.Changed, Refresh);
        this.Listen(CharactorDataManager.Instance.EntranceChanged, Refresh);
        this.Listen(SevenSignManager.Instance.EntranceChanged, Refresh);
        this.Listen(PetHomeManager.Instance.Changed, Refresh);
        this.Listen(LanguageManager.refreshLanguage, Refresh);
        this.Listen(TimeManager.OnSecondsChanage, OnSelectionChange);
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnDestroyed() => character?.Release();

    private void Refresh()
    {
        var characters = CharactorDataManager.Instance;
        charactorsRedPointObj.Show(characters.IsAllCharactorDatasRedPoint(), characters.IsPrizeWaiting());
        dailyGachaRedPointObj.SetActive(DailyGachaManager.Instance.IsRedPoint());
        dailyGachaBtnObj.SetActive(DailyGachaManager.Instance.IsActived(Kit.None));
        pethomeRedPointObj.Show(PetHomeManager.Instance.IsShowRedPointOnEnterance(), PetHomeManager.Instance.IsPrizeWaiting());
        petLockObj.SetActive(!PetHomeManager.Instance.IsFunctionUnlock());
        RefreshSevenSign();
    }

    private void RefreshSevenSign()
    {
        sevenSignBtnObj.SetActive(SevenSign.IsActived(Kit.None));
        if (!sevenSignBtnObj.ActiveSelf) return;
        sevenSignRedPointObj.SetActive(SevenSign.IsRedPoint());
        (character ??= new BundlePicture(charactorImg)).Show(SevenSign.GetCharacterByUserLoginDay(SevenSign.hasLoginDays));
        ShowTip();
    }

    private void OnSelectionChange(DateTime now)
    {
        if (++ticks % TicksPerTip == 0 && sevenSignBtnObj.ActiveSelf) ShowTip();
    }

    private void ShowTip() => tipText.Text = SevenSign.GetShowTipByUserLoginDay(SevenSign.hasLoginDays)[ticks / TicksPerTip % 2];
}
