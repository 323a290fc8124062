/*
 * Keeps the buttons, red dots and sign-in strip in line with their managers. OnCreated subscribes
 * Refresh to the managers' signals, and Refresh reads their state anew each time, as it also does
 * when the component is enabled. The time signal drives ticks, from which ShowTip picks one of two
 * tips for the strip. The character picture is made on first use and released with the component.
 */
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

    public RedDot CharactersRedPointObj = null!;
    public SceneObject DailyGachaBtnObj = null!;
    public SceneObject DailyGachaRedPointObj = null!;
    public RedDot PetHomeRedPointObj = null!;
    public SceneObject PetLockObj = null!;
    public SceneObject SevenSignBtnObj = null!;
    public SceneObject SevenSignRedPointObj = null!;
    public Image CharacterImg = null!;
    public Text TipText = null!;

    /// <summary>
    /// Stays null until the sign-in strip is first shown, which is why OnDestroyed tests for it.
    /// </summary>
    private BundlePicture? character;
    private int ticks;

    private static UIManager Ui => UIManager.Instance;

    private static SevenSignManager SevenSign => SevenSignManager.Instance;

    public void OnClickCharacters() => Ui.ShowCharactersPanelByEnterType();

    public void OnClickDailyGacha() => Ui.ShowUI(GameState.DailyGachaPanel);

    public void OnClickSevenSign() => Ui.ShowUI(GameState.SevenSignPanel);

    public void OnPetBtnCallBack()
    {
        var home = PetHomeManager.Instance;
        if (!home.IsFunctionUnlock())
        {
            TellWhenPetHomeOpens();
            return;
        }

        home.LoadPetHomeScene(HomeJumpToScene.None);
    }

    protected override void OnCreated()
    {
        this.Listen(DailyGachaManager.Instance.Changed, Refresh);
        this.Listen(CharacterDataManager.Instance.EntranceChanged, Refresh);
        this.Listen(SevenSignManager.Instance.EntranceChanged, Refresh);
        this.Listen(PetHomeManager.Instance.Changed, Refresh);
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        this.Listen(TimeManager.OnSecondsChange, OnSelectionChange);
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnDestroyed() => character?.Release();

    /// <summary>The player's collection shows more models, as it also counts those of the Second World.</summary>
    private static void TellWhenPetHomeOpens()
    {
        // Only levels of the first world count towards the lock, so the message names that world
        // beside a figure such as 12/30.
        var (finished, needed) = (
            PlayerDataManager.Instance.GetFirstWorldLevelFinishCount(), GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.PetHome));
        HomeUi.Tell($"{Texts.Get(TextId.PetHomeLockedUntil, needed)}\n\n{Texts.Labelled(TextId.FirstWorld, $"{finished}/{needed}")}");
    }

    private void Refresh()
    {
        var characters = CharacterDataManager.Instance;
        CharactersRedPointObj.Show(characters.IsAllCharacterDatasRedPoint(), characters.IsPrizeWaiting());
        DailyGachaRedPointObj.SetActive(DailyGachaManager.Instance.HasFreeDraw);
        DailyGachaBtnObj.SetActive(DailyGachaManager.Instance.IsActivated(Kit.None));
        PetHomeRedPointObj.Show(PetHomeManager.Instance.IsShowRedPointOnEntrance(), PetHomeManager.Instance.IsPrizeWaiting());
        PetLockObj.SetActive(!PetHomeManager.Instance.IsFunctionUnlock());
        RefreshSevenSign();
    }

    private void RefreshSevenSign()
    {
        SevenSignBtnObj.SetActive(SevenSign.IsActivated(Kit.None));
        // A hidden strip needs no picture or tip, so the rest is skipped; the Refresh that shows
        // the strip again also fills it in.
        if (!SevenSignBtnObj.ActiveSelf) return;
        SevenSignRedPointObj.SetActive(SevenSign.IsRedPoint());
        (character ??= new BundlePicture(CharacterImg)).Show(SevenSign.GetCharacterByUserLoginDay(SevenSign.HasLoginDays));
        ShowTip();
    }

    private void OnSelectionChange(DateTime now)
    {
        // The count goes on while the strip is hidden. The text is written on every third tick
        // only, as the tip can't change in between.
        if (++ticks % TicksPerTip == 0 && SevenSignBtnObj.ActiveSelf) ShowTip();
    }

    /// <summary>
    /// Whole-number division picks the tip: ticks 0 to 2 give index 0, 3 to 5 give 1, and 6 gives 0
    /// again. A Refresh in between thus repeats the current tip. The list has to hold at least two
    /// tips.
    /// </summary>
    private void ShowTip() => TipText.Text = SevenSign.GetShowTipByUserLoginDay(SevenSign.HasLoginDays)[ticks / TicksPerTip % 2];
}
