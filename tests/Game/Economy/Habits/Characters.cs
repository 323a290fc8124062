/*
 * Unlocks characters, then spends coins on them one step at a time until the reserve is reached or
 * no character can be raised. Practise sends the unlocks first and calls Count, because Raise
 * works only on the list that Count puts in game.Characters. Count runs again at the end, so later
 * readers of that list see the server's levels.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Unlocks characters, and spends on the weakest first whatever is left of coins and materials.</summary>
internal sealed class Characters : IHabit
{
    /// <summary>Kept for levels, photos and events.</summary>
    private const int CoinsKept = 2000;

    private static readonly int[] otherSteps = [CHARACTOR_UPDATE_SUBSTAR, ROLE_KONWLEDGE_UP, ROLE_STAR_ROAD_UP];

    public void Practise(EconomyGame game)
    {
        game.Note("new characters");
        foreach (var row in LocalModelManager.Instance.Charactors_Charactor.GetAllBeans()) Unlock(game, row);
        Count(game);

        // Stars and levels take turns, because each whole star asks for some levels.
        game.Note("character levels");
        // Each pass makes one successful raise, weakest first, then sorts again because a level
        // may have changed.
        while (HasCoins(game) && game.Characters.OrderBy(each => each.level).Any(each => Raise(game, each)))
        {
        }

        Count(game);
    }

    /// <summary>
    /// With savings of 500, spending needs at least 2501 coins. The price of the next step is not
    /// part of the test.
    /// </summary>
    private static bool HasCoins(EconomyGame game) => game.Count(GoodsType.Coin) > CoinsKept + game.Savings;

    private static void Unlock(EconomyGame game, Charactors_Charactor row)
    {
        // The bound is inclusive: a row value of 1 sends forms 0 and 1.
        for (var form = 0; form <= row.IsLevelCharactor; form++)
            game.Tell(CHARACTOR_UNLOCK, new CharactorUnLockDataRequestData { charId = row.Id, unLockType = form });
    }

    private static bool Raise(EconomyGame game, CharactorInfo character)
    {
        // Any stops at the first accepted step, so a call makes one raise at most.
        if (otherSteps.Any(step => game.Tell(step, new ReqCharactorById { charId = character.id }))) return true;

        var request = new ReqCharactorUpdateLevels { charId = character.id, levels = 1 };
        if (!game.Tell(CHARACTOR_LEVELUP_LIST, request)) return false;

        // The list is not asked for again between raises, so the sort depends on this local count.
        character.level++;
        return true;
    }

    private static void Count(EconomyGame game)
    {
        game.Characters.Clear();
        foreach (var row in LocalModelManager.Instance.Charactors_Charactor.GetAllBeans())
        {
            var reply = game.Ask<ResCharactorData>(CHARACTOR_GETINFO_BY_ID, new ReqCharactorById { charId = row.Id });
            if (reply?.charactor is { avatarUnLockList.Count: > 0 } character) game.Characters.Add(character);
        }
    }
}
