using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>
/// The opponent, before a battle: both players, and the model and the character that the server has chosen for this one. The opponent
/// can still be changed.
/// </summary>
/// <remarks>Its data is the match. Everything waits until the preparation over it has ended.</remarks>
public sealed class ArenaBattlePanel : DataPanelBase
{
    private ArenaMatchData match = new();
    private bool isRevealed;

    public ArenaPlayerInfoController MyInfo = null!;
    public ArenaPlayerInfoController OtherPlayerInfo = null!;
    public ArenaTagStrip Tags = null!;
    public ArenaModelView Model = null!;
    public ArenaCharacterView Character = null!;
    public ArenaOpponentChange ChangeBtn = null!;
    public ArenaSkipChoice SkipChoice = null!;
    public ArenaBattleLaunch Launch = null!;
    public SceneObject StartBtn = null!;

    /// <summary>What comes out of the dark when the preparation has ended.</summary>
    public SceneObject Revealed = null!;

    public static bool SkipsPreparation => Arena.IsUseVipSkipBattleDetailAnim() || Arena.GetSkipPrepareAnimation();

    /// <summary>The places are being counted, so the battle can neither start nor change.</summary>
    internal bool IsSettlement { get; set; }

    private static ArenaManager Arena => ArenaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        if (data is not ArenaMatchData { myArena: { } own, opponentArena: { } other } found) return;

        match = found;
        IsSettlement = match.seasonStatus == ArenaStatus.SETTLE_ACCOUNTS;
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.Arena_match, 3, own.arenaData?.zongheScore ?? 0, own.win, own.arenaData?.levelScore ?? 0);
        own.name = ProfileUi.ShownName(PlayerDataManager.Instance.GetPlayerName(), ProfileUi.MyId);
        own.avatar = $"{PlayerDataManager.Instance.GetPlayerIcon()}";
        own.avatarFrame = $"{PlayerAvatar.OwnFrame}";
        MyInfo.SetData(own, false);
        OtherPlayerInfo.SetData(other, false);
        if (own.arenaData is { } tags) Tags.Show(tags.mainProperty, tags.title1, tags.title2);
        ChangeBtn.Show(this, own.arenaData?.switchOpponentTime ?? 0);
        Revealed.SetActive(false);
        this.Listen(Arena.BattlePrepared, Reveal);
        if (SkipsPreparation) Reveal();
    }

    public override void Reset()
    {
    }

    /// <summary>Starts the battle; before both sides are known it only says so.</summary>
    public void StartBattleClickHandle()
    {
        if (!isRevealed) HomeUi.Toast(TextId.ArenaOpponentNotReady);
        else if (match.modelId != 0) Launch.Begin(this, (PuzzleName)match.modelId);
    }

    internal void ShowOpponent(ArenaBaseData opponent) => OtherPlayerInfo.SetData(opponent, true);

    /// <summary>True for the answers that the battle can't take place any more, which it tells the player.</summary>
    internal bool TellIfOver(int? code)
    {
        switch (code)
        {
            case NetWorkErrorCode.ARENA_END:
                IsSettlement = true;
                ArenaDialogs.Tell(TextId.ArenaCounting);
                return true;
            case NetWorkErrorCode.INVALID_PARAM:
                Arena.IsOpenArenaPanelFromResult = true;
                ArenaDialogs.Tell(TextId.ArenaBattleGone, then: GoBackToArena);
                return true;
            default:
                return false;
        }
    }

    internal void GoBackToArena() => Arena.RequestBattleAreaGlobalData(OnArenaAnswered);

    /// <summary>Shows the model and the character.</summary>
    private void Reveal()
    {
        if (isRevealed) return;

        isRevealed = true;
        Revealed.SetActive(true);
        var (tags, model) = (match.myArena?.arenaData ?? new(), (PuzzleName)match.modelId);
        Model.Show(model, tags.mainProperty, tags.title1, tags.title2);
        Tags.Show(tags.mainProperty, tags.title1, tags.title2, model);
        Character.Show(match.charactorId, match.myArena?.viewLevel ?? 0);
        if (ArenaGuide.IsRunning) ArenaGuide.OnOpponent(this);
    }

    private void CloseHandler()
    {
        if (isRevealed) HomeUi.Ask(Texts.Get(TextId.ArenaLeaveBattle), GoBackToArena);
    }

    private void OnArenaAnswered(ArenaGloableMessageParse? season)
    {
        if (IsDestroyed) return;

        HomeUi.Close(GameState.ArenaBattlePanel);
        if (season is null)
        {
            Ui.ShowUI(GameState.MyWorld);
            return;
        }

        Ui.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, season);
        OstrelMgr.Instance.SendAfData("Arena_battle_3", "1");
    }
}
