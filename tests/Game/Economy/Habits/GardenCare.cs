/*
 * Runs the garden's harvests one after the other, then puts what they brought into the properties.
 * Growth has to be waited out between opening and receiving, so each harvest takes 1.6 hours, or
 * 96 minutes, of the game's time.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Looks after two harvests a day, and raises every property that it can.</summary>
internal sealed class GardenCare : IHabit
{
    private const int Harvests = 2;
    private static readonly TimeSpan growth = TimeSpan.FromHours(1.6);

    public void Practise(EconomyGame game)
    {
        game.Note("garden");
        if (!EconomyGame.IsUnlocked(FunctionIdType.CivilizationTree)) return;

        var garden = new CivilizationTreeReqData(0, 0);
        for (var harvest = 0; harvest < Harvests; harvest++)
        {
            // A refused opening ends the harvests before any time is spent waiting.
            if (!game.Tell(CIVILIZATIONTREE_OPENONHOOK_CONFIG, garden)) break;
            game.Wait(growth);
            game.Tell(CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG,
                new CivilizationTreeReceiveFruitReqData(0, CTreeReceiveType.Finished, 0, 0));
        }

        for (var property = CTreeMainPropertiesType.RW; property <= CTreeMainPropertiesType.ZR; property++)
        {
            // Each property is raised until refused before the next is tried, so the earlier ones
            // come first when supplies are short.
            while (game.Tell(CIVILIZATIONTREE_UPLEVE_CONFIG, new CivilizationTreeLevelUpReqData(0, property, 0)))
            {
            }
        }

        game.Tell(UPDATE_TREE, new TreeUpdateReqData(2, 0));
    }
}
