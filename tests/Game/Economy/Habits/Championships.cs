/*
 * Plays one day of the championships for the simulated player, as long as the function is unlocked
 * and the server returns the event's state. Each model in that state goes through Build, which
 * asks for the terms, has ScoredBuilding fill in a result and sends it. Token and rank rewards are
 * claimed after the builds, and pieces are traded last.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Builds each model of the ranking once a day, and trades the materials.</summary>
internal sealed class Championships : IHabit
{
    private const int Slots = 1;

    public void Practise(EconomyGame game)
    {
        game.Note("championships");
        if (!EconomyGame.IsUnlocked(FunctionIdType.Championships)) return;
        if (game.Ask<ChampionshipsConfigData>(CHAMPSHIP_GLOBAL_CONFIG, new ChampionshipsConfigReq(0, [])) is not { } state) return;

        foreach (var model in state.champShipModel) Build(game, model.modelId);
        // Asked only after the builds, so the statuses are those the day's results have left. No
        // reply counts as an empty list.
        foreach (var step in game.Ask<ChampionshipsTokenData>(CHAMPSHIP_QUERY_TOKEN, new ChampionshipsReq(0))?.tokenTaskList ?? [])
        {
            if (step.status == ChampShipTokenTaskStatus.CanExchange)
                game.Tell(CHAMPSHIP_TOKEN_REWARD, new ChampionshipsTokenRewardReq(0, step.id));
        }

        game.Tell(CHAMPSHIP_RECEIVE_RANK_REWARD, new ChampionshipsReq(0));
        foreach (var model in EconomyGame.ModelsOf(ChampionshipsManager.Instance.GetLevelKitId()))
            game.Tell(CHAMPSHIP_PIECE_EXCHANGE, new ChampionshipsLevelReq(0, model));
    }

    private static void Build(EconomyGame game, int model)
    {
        var request = new ChampionshipsLevelReq(0, model);
        if (game.Ask<ChampionshipsChallengeLevelData>(CHAMPSHIP_CHALLENGE_LEVEL, request) is not { } terms) return;

        // A null result means there is nothing to report, so no result message goes out.
        var result = ScoredBuilding.Build(game, new ChampionshipsReqChallengeLevelReq(), model, terms.roleAddition, Slots);
        if (result is not null) game.Tell(CHAMPSHIP_CHALLENGE_RESULT, result);
    }
}
