/*
 * Tests the player's unlocked levels for a welfare item; puzzleType decides whether param is read
 * as a level or as a kit.
 */
namespace Brenvale.Game.Activities.Hub;

/// <summary>A reward for unlocking one level, or all levels of a kit.</summary>
public sealed class WelfareItemPuzzleData(WelfareActivityModel model, int id, int lanId, string? reward, int puzzleType, int param)
    : WelfareItemData(model, id, reward)
{
    private const int OneLevel = 1;
    private const int WholeKit = 2;

    /// <summary>
    /// A type other than these two is never reached, so its item stays at Doing.
    /// </summary>
    protected override bool IsReached => puzzleType is OneLevel or WholeKit && Levels.TrueForAll(IsUnlocked);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Read anew each time, so the status follows an unlock without any update call.
    /// </summary>
    private List<int> Levels => puzzleType == OneLevel ? [param] : Player.GetKitDataById((Kit)param)?.LevelIdList ?? [];

    public override string GetDesc() => puzzleType switch
    {
        OneLevel => Texts.Get(lanId, LevelNames.Of((PuzzleName)param)),
        WholeKit => $"{Texts.Get(lanId, LevelNames.Of((Kit)param))} ({Levels.Count(IsUnlocked)}/{Levels.Count})",
        _ => "",
    };

    private static bool IsUnlocked(int level) => Player.GetIsUnlocked((PuzzleName)level);
}
