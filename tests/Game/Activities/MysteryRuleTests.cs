/*
 * Compares three answers to the question of which character may do which task: the list that the
 * game offers, the check that counts a character as ready, and the replies of the server. The
 * first two are collected before anything is sent, because a dispatch changes the state they read.
 * Then the pairs are sent day by day, and the accepted ones must match both lists exactly. A rule
 * changed on one side only makes the lists differ.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Game and server each decide who may go on an expedition.</summary>
public sealed class MysteryRuleTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Veteran);

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheGameOffersExactlyThoseWhomTheServerLetsGo()
    {
        // One character gets more levels and the other more sparks, so that limits on level and on
        // stars do not favour the same one.
        Raise(CharacterEnum.LILI, levels: 20, sparks: 3);
        Raise(CharacterEnum.ALICE, levels: 14, sparks: 10);
        StartNextDay();
        var tasks = MysteryManager.Instance.Tasks.All;
        var characters = Characters.Owned.ToList();
        var offered = tasks.SelectMany(Offered).Order().ToList();
        var countedAsReady = tasks.SelectMany(task => characters.Where(character => CountsAsReady(task, character))
            .Select(character => (task.Type, task.Id, character.Id))).Order().ToList();

        // Each day every task is asked for another character, and no character goes twice.
        List<(int Type, int Task, int Character)> sent = [];
        // There are enough days for each task to meet each character once. With 5 days, task 2
        // takes the places 2, 3, 4, 0 and 1 in turn. As days is no less than the greatest id, ids
        // from 1 up lead to different places on the same day.
        var days = Math.Max(characters.Count, tasks.Max(task => task.Id));
        for (var day = 0; day < days; day++)
        {
            foreach (var task in tasks)
            {
                // When there are more days than characters, some places are empty and the task
                // sends nobody that day.
                if (characters.ElementAtOrDefault((task.Id + day) % days) is { } character && TrySend(task, character.Id))
                    sent.Add((task.Type, task.Id, character.Id));
            }

            TimeManager.Skip(TimeSpan.FromDays(1));
        }

        // Three empty lists would be equal too, so at least one dispatch must have succeeded.
        Assert.NotEmpty(sent);
        Assert.Equal(sent.Order(), offered);
        Assert.Equal(sent.Order(), countedAsReady);
    }

    /// <summary>
    /// Follows the way of the choice panel: the filtered list for the task's limits, less those who
    /// cannot be selected for this type.
    /// </summary>
    private static IEnumerable<(int Type, int Task, int Character)> Offered(MysteryBaseData task)
    {
        if (task.TaskStatus != MysteryTaskStatus.CanDispatch) return [];

        var (stars, sparks) = task.Row.NeededStars;
        return Characters.GetCharactorDatasForMysteryAfterFilterAndSort(task.Type, task.Row.dispatchRoleLevel, stars, sparks)
            .Where(character => character.Dispatch.IsCanSelectForDispatch(task.Type))
            .Select(character => (task.Type, task.Id, character.Id));
    }

    /// <summary>Red dots and the order of the tasks follow this.</summary>
    private static bool CountsAsReady(MysteryBaseData task, CharacterData character)
    {
        var (stars, sparks) = task.Row.NeededStars;
        return task.TaskStatus == MysteryTaskStatus.CanDispatch
            && character.Dispatch.CanGo(task.Type, character, task.Row.dispatchRoleLevel, stars, sparks);
    }

    private void Raise(CharacterEnum character, int levels, int sparks)
    {
        // The materials are added and settled before the upgrades that use them, and the upgrades
        // are settled before the caller goes on.
        GoodsType[] materials = [GoodsType.Coin, GoodsType.Charactor_UpLevel, GoodsType.Charactor_UpStar];
        foreach (var material in materials) PlayerDataManager.Instance.AddGoods(material, 100_000);
        game.App.RunUntilIdle();
        CharacterStarLevelManager.Instance.UpdateCharacterLevel(levels, (int)character, SendOptions.Silent);
        CharacterStarLevelManager.Instance.UpdateCharacterStar(sparks, (int)character, SendOptions.Silent);
        game.App.RunUntilIdle();
    }

    /// <summary>Everybody is free again.</summary>
    private void StartNextDay()
    {
        // Skipping the time alone does not refresh what the game holds, so the global data is
        // requested again and awaited.
        TimeManager.Skip(TimeSpan.FromDays(1));
        MysteryManager.Instance.RequestOnMysteryGlobalResData(_ => { }, SendOptions.Silent);
        game.App.RunUntilIdle();
    }

    private bool TrySend(MysteryBaseData task, int character)
    {
        // Stays null until the reply arrives, which is what RunUntil waits for. Any code but OK
        // counts as a refusal and not as a failed test.
        int? code = null;
        var request = new MysteryDispatchReqData(task.Type, task.Id, [character], 0);
        NetWorkManager.Instance.Send<MysteryDispatchData>(
            NetMessageId.MYSTERY_DISPATCH, request, reply => code = reply.Code, SendOptions.Silent);
        game.App.RunUntil(() => code is not null);
        return code == NetWorkErrorCode.OK;
    }
}
