/*
 * Drives the second world without a player. Advance unlocks cities and wins their levels in order,
 * while TryOpen brings up one screen with data from the running game, first winning or configuring
 * a level where the screen needs that. Both rest on Win, which picks characters, reports a result
 * and runs the app until the reply is there. PlayLevel instead goes through a real battle panel to
 * reach the result screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Plays the second world for a veteran, and opens the screens around a scored level with a real result.</summary>
public sealed class SecondWorldPlayerSetup : IPlayerSetup
{
    /// <summary>What a veteran has still to play in the last city.</summary>
    private const int LevelsLeft = 2;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static PuzzleName FirstLevel => (PuzzleName)World.FirstLevelIdOfFirstCity;

    /// <summary>Runs after the characters have risen, who decide how far the player comes.</summary>
    public int Order => 1;

    public void Advance(PlayerStage stage)
    {
        // Other stages leave the second world untouched.
        if (stage != PlayerStage.Veteran) return;

        foreach (var city in World.Cities)
        {
            // The unlock may change the city, so IsUnlocked is read only afterwards. A city that
            // is still locked ends the whole run, including the turntable request below.
            if (World.GetCityLockStatue(city.LevelCityId) == CityLockStatue.CanLock) Unlock(city.LevelCityId);
            if (!city.IsUnlocked) return;
            // Only the last city keeps levels back: of five levels there, the first three are won
            // and two stay open.
            var left = city == World.Cities[^1] ? LevelsLeft : 0;
            // Levels with three stars are passed over. ToList fixes the choice before the first
            // win can change stars.
            foreach (var level in city.CityLevels.SkipLast(left).Where(level => level.star < 3).ToList()) Win((PuzzleName)level.levelId);
        }

        IPlayerSetup.Wait(done => World.SendDeleteTurntableDataReq(_ => done()));
    }

    /// <summary>
    /// True means that the state belongs to this setup and its screen was asked for; false leaves
    /// it to the caller.
    /// </summary>
    public bool TryOpen(GameState state)
    {
        switch (state)
        {
            case GameState.SecondWorldCityPanel or GameState.CityGiftPanel:
                Open(state, World.FirstCityId);
                return true;
            case GameState.SecondWorldCityUnlockPanel:
                Open(state, World.Cities[^1].LevelCityId);
                return true;
            case GameState.CityGiftRewardPopPanel:
                Open(state, World.Cities[0].Gifts[0].Goods);
                return true;
            case GameState.CharacterChoicePanel:
                Open(state, new CharacterChoice(Configure(FirstLevel + 2)));
                return true;
            case GameState.CharacterChoiceGuidePanel:
                Open(state, Configure(FirstLevel + 2));
                return true;
            case GameState.CharacterChoiceSkipTipsPanel:
                Open(state, 1125);
                return true;
            case GameState.SecondWorldResultPanel:
                PlayLevel();
                return true;
            case GameState.SecondWorldResultDetailPanel:
                Open(state, Win(FirstLevel));
                return true;
            case GameState.TreasureBoxRewardPanel:
                // The level is won first, because the box type and its contents come from that
                // reply.
                var result = Win(FirstLevel);
                Open(state, new TreasureBoxReward(result.boxType, result.boxItemList, 3, null));
                return true;
            case GameState.SecondWorldTurnTablePanel:
                Win(FirstLevel);
                Open(state, new SecondWorldTurntable(FirstLevel));
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Sends the request, waits until the manager is no longer unlocking, and only then sets the
    /// city's lock state, so that the caller sees the outcome.
    /// </summary>
    private static void Unlock(int city)
    {
        const int SecondWorld = 2;
        World.SendUnlockSecondWorldCity(SecondWorld, city);
        App.Current.RunUntil(() => !World.IsUnlockingCity);
        World.SetCityLockStatue(city);
    }

    private static void Open(GameState state, object data) => UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);

    /// <summary>
    /// Returns the level it was given once the puzzle request is answered, so that it can be used
    /// inline as screen data. Any reply ends the wait; its content is not looked at.
    /// </summary>
    private static PuzzleName Configure(PuzzleName level)
    {
        NetReply? reply = null;
        World.StartPuzzleRequest(level, answer => reply = answer);
        App.Current.RunUntil(() => reply is not null);
        return level;
    }

    /// <summary>
    /// Takes the first fitting characters in the order the list gives them, up to the level's
    /// number of roles. With three roles and two fitting characters, two are set.
    /// </summary>
    private static void ChooseBest(PuzzleName level)
    {
        var fitting = World.GetCharacterList(World.GetCharacterTerms(level));
        World.SetUpCharacterList(fitting.Take(World.GetRoleCountByPuzzleName(level)).Select(character => character.Id));
    }

    /// <summary>Reports a quick building by hand.</summary>
    private static ChallengeLevelData Win(PuzzleName level)
    {
        ChallengeLevelData? result = null;
        ChooseBest(level);
        var pieces = PlayerDataManager.Instance.GetLevelDataById(level)!.Value.PieceNum;
        // All pieces are counted in the last of the five slots. The reply arrives through the
        // callback, which ends the wait below.
        World.SendChallengeLevelReq(level, isSkipped: false, [0, 0, 0, 0, pieces], new(new int[5]), reply => result = reply.Data!);
        App.Current.RunUntil(() => result is not null);
        return result!;
    }

    /// <summary>
    /// The tutorial counts as read and the characters are set before the puzzle starts. The battle
    /// panel must exist before anything is built, and building is left out when the finish is
    /// already shown.
    /// </summary>
    private static void PlayLevel()
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        SecondWorldTutorialPanel.HasReadAll = true;
        ChooseBest(FirstLevel);
        SecondWorldPuzzleManager.Instance.StartPuzzle(FirstLevel);
        App.Current.RunUntil(() => BattlePanel.Current != null);
        if (!PuzzleManager.Instance.ShowsFinish()) BuildQuickly(BattlePanel.Current!);
        App.Current.RunUntil(() => UIManager.Instance.IsShown(GameState.SecondWorldResultPanel));
    }

    private static void BuildQuickly(BattlePanel level)
    {
        App.Current.Run(6);
        // The tray is read once at the start, so the number of combo calls equals the pieces left
        // at that moment, even if the tray changes meanwhile.
        for (var i = level.Tray.Left; i > 0; i--) SecondWorldPuzzleManager.Instance.SWAddComBosCount(1);
        level.OnHandleAutoPuzzle();
    }
}
