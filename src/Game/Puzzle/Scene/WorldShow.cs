/*
 * Sets up a loaded level scene as a finished exhibit. The current state decides which manager
 * receives the scene and whether a character is added to it. In other states no manager receives
 * it, but the common steps at the end of Start still run: decorations, timeline, finished model
 * and audio. Both ways of adding a character meet in AddCharacter and differ there in whether it
 * counts as the player's own.
 */
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Puzzle;

/// <summary>Hands a level scene that was loaded only to be looked at to the world or the arena that shows it.</summary>
internal static class WorldShow
{
    public static void Start(PuzzleConfig scene)
    {
        var (state, level) = (SceneKind.State, SceneKind.Level);
        switch (state)
        {
            case StateName.SelectLevelState:
                PlayerWorldManager.Instance.SetCurrentConfig(scene);
                if (!PuzzleManager.Instance.IsEnterBattle) AddOwnCharacter(scene, level);
                break;
            case StateName.OtherPlayerInfoLevelState:
                OtherPlayerDataManager.Instance.SetCurrentConfig(scene);
                AddOtherCharacter(scene, level);
                break;
            case StateName.ArenaBattleState:
                ArenaManager.Instance.SetCurrentConfig(scene);
                break;
        }

        scene.Owner.GetOrAdd<PuzzleKitBigMapVipConfig>().Init(scene.PuzzleEffectObj);
        scene.PlayTimelineOf(level);
        scene.ShowFinishedModel();
        scene.CloseAudio();
    }

    private static void AddOwnCharacter(PuzzleConfig scene, PuzzleName level)
    {
        if (CharacterSublimationManager.Instance.GetCharacterShownIn(level) is { } character) AddCharacter(scene, level, character, true);
    }

    private static void AddOtherCharacter(PuzzleConfig scene, PuzzleName level)
    {
        var visit = OtherPlayerDataManager.Instance;
        if (!visit.IsShowOtherPlayerCharacterModule() || CharacterSublimationManager.Instance.GetCharacterOf(level) is not { } character)
            return;
        // A player who visits their own page gets the character loaded as their own, just as in
        // their own world.
        AddCharacter(scene, level, character, visit.IsFromMyself());
    }

    private static void AddCharacter(PuzzleConfig scene, PuzzleName level, CharacterEnum character, bool isOwn)
    {
        // Clearing comes first, because the manager would otherwise still hold the character of
        // the scene shown before.
        CharacterLoadManager.Instance.ClearCharacter();
        CharacterLoadManager.Instance.LoadCharacterAndInstantiate(character, level, scene.PuzzleEffectObj, isOwn);
    }
}
