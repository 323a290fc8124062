using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>Tells how far a locked character is collected, leads to its ways, and unlocks it.</summary>
public sealed class AchievementCharactorPopPanel : CharacterDialog
{
    public CharacterPortrait m_CharactorImage = null!;
    public Text m_charactorName = null!;
    public PieceProgress Pieces = null!;
    public Text m_charactorTipDesc = null!;
    public HowToGetList Ways = null!;
    public SceneObject m_GetNotOpen = null!;
    public SceneObject m_GetOutOfDate = null!;
    public SceneObject m_unLockBtn = null!;

    private CharactorData? currentData;

    protected override GameState State => GameState.AchievementCharactorPopPanel;

    public override void Init(object? data)
    {
        if (data is not AchievementCharactorData input || CharacterUi.RecordOf(input.m_charactorId) is not { } character) return;
        currentData = character;
        var form = !character.isLevelCharactor ? CharactorLevel.None : character.IsUnLocked()
            ? CharactorLevel.Second
            : CharactorLevel.First;
        m_CharactorImage.Show(CharactorPictures.Header(character, form));
        m_charactorName.Text = character.GetName(form);
        ShowPieces(character, form);
        ShowStatus(character);
        if (input.m_isShowGuide && m_unLockBtn.ActiveSelf) CallLater(ShowGuide, 0.3f);
    }

    public void OnUnlockBtn() => CharacterUi.SendOrAsk(TextId.TaskReportFailed, ExchangeCharactorOrPiece);

    public void OnCloseBtnHandler()
    {
        if (!UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) Close();
    }

    private static bool IsAvailable(CharactorWay way, CharactorData data) =>
        CharacterWays.IsAvailable(way.Manner, data, WayOrigin.PopPanel);

    private void ShowPieces(CharactorData data, CharactorLevel form)
    {
        if (data.GetManner != CharactorGetManner.UnlockLevel) Pieces.Show(data, form, data.IsCanUnLock());
        else if (data.IsCanUnLock()) Pieces.ShowWords(Texts.Get(TextId.CharacterWantsToJoin, data.GetName()));
        else Pieces.ShowWords(Texts.Get(TextId.CharacterNotMet, data.GetName()), Texts.Get(TextId.ExploreLocked));
    }

    private void ShowStatus(CharactorData data)
    {
        var status = CharacterWays.StatusOf(data.GetManner, data) ?? default;
        var hasOtherWay = data.Ways.Count > 1 && data.Ways.Any(way => IsAvailable(way, data));
        var (isReady, isRunning) = (data.IsCanUnLock(), hasOtherWay || status is { IsRunning: true, IsEnded: false });
        Ways.Show(data.Ways.Where(way => !isReady && isRunning && (data.isArenaCharactor() || IsAvailable(way, data))), data,
            WayOrigin.PopPanel);

        var isClosed = !isReady && Ways.IsEmpty;
        m_unLockBtn.SetActive(isReady);
        m_GetOutOfDate.SetActive(isClosed && status.IsEnded);
        m_GetNotOpen.SetActive(isClosed && !status.IsEnded);
        m_charactorTipDesc.Owner.SetActive(isClosed);
        var source = Texts.Get(data.GetMannerInfoId);
        m_charactorTipDesc.Text = Texts.Get(status is { IsEnded: false, TipId: > 0 } ? status.TipId : TextId.CharacterComesFrom, source);
    }

    private void ShowGuide() =>
        GuideMgr.Instance.Show(UIGroup.SECOND, new GuideStep(GuideMooduleKeys.ExchangeCharactor, 2, OnGuideHandClick)
        {
            Target = m_unLockBtn,
            Message = Texts.Get(TextId.GuideUnlockCharacter),
            DialogPosition = new(0, -400, 0),
            ShowsHead = true,
        });

    private void OnGuideHandClick()
    {
        currentData?.SetCharactorUnlockGuideFinished();
        OnUnlockBtn();
    }

    private void ExchangeCharactorOrPiece()
    {
        if (currentData is not { } data) return;
        if (data.characterEnum == CharacterEnum.LILI) Characters.ExchangeCharactorOrPieceFree_ToServer(data.Id, _ => Close());
        else Characters.UnLockCharactorById_ToServer(data.Id, _ => Close());
    }
}
