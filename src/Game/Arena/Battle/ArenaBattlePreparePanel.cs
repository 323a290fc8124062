using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Presents the tags of a match, and the model and the character that the server has chosen for the player.</summary>
public sealed class ArenaBattlePreparePanel : DataPanelBase
{
    private const float TypingSeconds = 1;
    private const float SecondsBeforeEnd = 1;

    public ArenaTagStrip Tags = null!;
    public ArenaModelView Model = null!;
    public ArenaCharacterView Character = null!;
    public Text Description = null!;

    public override void Init(object? data)
    {
        if (data is not ArenaMatchData match) return;

        var tags = match.myArena?.arenaData ?? new();
        Tags.Show(tags.mainProperty, tags.title1, tags.title2);
        Model.Show((PuzzleName)match.modelId, tags.mainProperty, tags.title1, tags.title2);
        Character.Show(match.charactorId, match.myArena?.viewLevel ?? 0);
        string[] lines =
        [
            Texts.Get(TextId.ArenaModelsBuilt, PlayerDataManager.Instance.FinishLevelNum),
            Texts.Get(TextId.ArenaOpponentPrepares), Texts.Get(TextId.ArenaWhoIsBetter),
        ];
        Animate.Type(Description, string.Join('\n', lines), TypingSeconds);
    }

    public override void Reset()
    {
    }

    // The clip of the show calls these two.
    private void OnAnimationEnd() => CallLater(End, SecondsBeforeEnd);

    private static void PlaySound(string name) => HomeUi.PlaySound(name);

    /// <summary>The screen below must be ready before it is seen.</summary>
    private static void End()
    {
        ArenaManager.Instance.BattlePrepared.Raise();
        HomeUi.Close(GameState.ArenaBattlePreparePanel);
    }
}
