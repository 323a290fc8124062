/*
 * Explains to the player where a character comes from and lets them take it when enough is
 * collected. Init picks the form, then fills the picture, the progress and the status; ShowStatus
 * decides between the unlock button, the list of ways and a notice that nothing is open. Both the
 * button and the guide's hand end in OnUnlockBtn, which sends the request through the online check
 * and closes the dialog when the reply comes.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>Tells how far a locked character is collected, leads to its ways, and unlocks it.</summary>
public sealed class AchievementCharactorPopPanel : CharacterDialog
{
    public CharacterPortrait CharacterImage = null!;
    public Text CharacterName = null!;
    public PieceProgress Pieces = null!;
    public Text CharacterTipDesc = null!;
    public HowToGetList Ways = null!;
    public SceneObject GetNotOpen = null!;
    public SceneObject GetOutOfDate = null!;
    public SceneObject UnlockBtn = null!;

    private CharacterData? currentData;

    protected override GameState State => GameState.AchievementCharactorPopPanel;

    public override void Init(object? data)
    {
        if (data is not AchievementCharacterData input || CharacterUi.RecordOf(input.CharacterId) is not { } character) return;
        currentData = character;
        // Characters without levels have no forms and use None. A level character shows First
        // while locked and Second once it is owned.
        var form = !character.IsLevelCharacter ? CharacterForm.None : character.IsUnlocked()
            ? CharacterForm.Second
            : CharacterForm.First;
        CharacterImage.Show(CharacterPictures.FullBody(character, form));
        CharacterName.Text = character.GetName(form);
        ShowPieces(character, form);
        ShowStatus(character);
        // Has to follow ShowStatus, which switches on the button that the hand points at.
        if (input.IsShowGuide && UnlockBtn.ActiveSelf) CallLater(ShowGuide, 0.3f);
    }

    public void OnUnlockBtn() => RequestDialogs.WhenOnline(ExchangeCharacterOrPiece);

    public void OnCloseBtnHandler()
    {
        // A forced guide keeps the dialog open, as its steps may point into it.
        if (!UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) Close();
    }

    private static bool IsAvailable(CharacterWay way, CharacterData data) =>
        CharacterWays.IsAvailable(way.Manner, data, WayOrigin.PopPanel);

    private void ShowPieces(CharacterData data, CharacterForm form)
    {
        // Characters got by unlocking a level have no pieces to count, so words replace the bar:
        // one text when they are ready to join, another while they are not met.
        if (data.GetManner != CharacterGetManner.UnlockLevel) Pieces.Show(data, form, data.IsCanUnlock());
        else if (data.IsCanUnlock()) Pieces.ShowWords(Texts.Get(TextId.CharacterWantsToJoin, data.GetName()));
        else Pieces.ShowWords(Texts.Get(TextId.CharacterNotMet, data.GetName()), Texts.Get(TextId.ExploreLocked));
    }

    private void ShowStatus(CharacterData data)
    {
        // Without a status the default applies: not running, not ended and no tip, which leads to
        // the "not open" notice unless another way helps.
        var status = CharacterWays.StatusOf(data.GetManner, data) ?? default;
        // A single way is judged by the status alone; from two ways on, one available way is
        // enough to count as running.
        var hasOtherWay = data.Ways.Count > 1 && data.Ways.Any(way => IsAvailable(way, data));
        var (isReady, isRunning) = (data.IsCanUnlock(), hasOtherWay || status is { IsRunning: true, IsEnded: false });
        // The list stays empty when the character can be unlocked already or nothing is running.
        // Otherwise an arena character lists its ways unfiltered, and others list the available
        // ones.
        Ways.Show(data.Ways.Where(way => !isReady && isRunning && (data.IsArenaCharacter() || IsAvailable(way, data))), data,
            WayOrigin.PopPanel);

        // Read after Ways.Show, as it depends on the list just filled. When it is true, exactly
        // one of the two notices below appears, depending on whether the status has ended.
        var isClosed = !isReady && Ways.IsEmpty;
        UnlockBtn.SetActive(isReady);
        GetOutOfDate.SetActive(isClosed && status.IsEnded);
        GetNotOpen.SetActive(isClosed && !status.IsEnded);
        CharacterTipDesc.Owner.SetActive(isClosed);
        var source = Texts.Get(data.GetMannerInfoId);
        // The status's own tip is used only while it has not ended and has an id above 0;
        // otherwise the text just names the source.
        CharacterTipDesc.Text = Texts.Get(status is { IsEnded: false, TipId: > 0 } ? status.TipId : TextId.CharacterComesFrom, source);
    }

    private void ShowGuide() =>
        GuideMgr.Instance.Show(UIGroup.SECOND, new GuideStep(GuideModuleKeys.ExchangeCharacter, 2, OnGuideHandClick)
        {
            Target = UnlockBtn,
            Message = Texts.Get(TextId.GuideUnlockCharacter),
            DialogPosition = new(0, -400, 0),
            ShowsHead = true,
        });

    private void OnGuideHandClick()
    {
        // Marked before the request is sent, so the guide counts as done whatever the answer is.
        currentData?.SetCharacterUnlockGuideFinished();
        OnUnlockBtn();
    }

    private void ExchangeCharacterOrPiece()
    {
        if (currentData is not { } data) return;
        // LILI is claimed through the request for free gifts, others through the normal unlock.
        if (data.CharacterEnum == CharacterEnum.LILI) Characters.RequestFreeCharacterOrPiece(data.Id, _ => Close());
        else Characters.RequestCharacterUnlock(data.Id, _ => Close());
    }
}
