using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Lays out a floor: its door far from the entrance, coins, and more obstacles and challenges with each floor.</summary>
internal sealed class TreasureHuntFloor(Player player, TreasureHuntRules rules)
{
    private const int Cells = 20, Columns = 4;
    private const int StepsToDoor = 4, Rewards = 6;
    private const int LeastEnergy = 2, MostEnergy = 4;

    private readonly Random random = player.Random;

    /// <param name="floor">From 1.</param>
    /// <param name="model">The level behind the door.</param>
    public List<TreasureHuntCaseData> LayOut(int floor, int model)
    {
        var places = Enumerable.Range(1, Cells - 1).OrderBy(_ => random.Next()).ToList();
        var door = places.Find(pos => pos / Columns + pos % Columns >= StepsToDoor);
        places.Remove(door);
        var challenges = ChooseLevels(floor + 1);
        List<TreasureHuntCaseData> contents =
        [
            .. challenges.Select(level => Cell(TreasureHuntGridType.ChallengeLevel, level, 1)),
            .. Enumerable.Range(0, floor + 1).Select(_ => Cell(
                TreasureHuntGridType.Obstacle, HuntGoods.Energy, random.Next(LeastEnergy, MostEnergy + 1))),
            .. Enumerable.Range(0, Rewards).Select(_ => Cell(
                TreasureHuntGridType.Reward, HuntGoods.Coin, random.Next(rules.LeastCoins, rules.MostCoins + 1))),
        ];
        foreach (var (content, pos) in contents.Zip(places)) content.pos = pos;
        return
        [
            new() { type = TreasureHuntGridType.StartPoint, state = TreasureHuntGridStatus.OpenedAndFinished },
            .. places.Skip(contents.Count).Select(pos => new TreasureHuntCaseData { pos = pos, type = TreasureHuntGridType.Empty })
                .Concat(contents.Take(places.Count))
                .Append(new() { pos = door, type = TreasureHuntGridType.LevelRewardDoor, rewardId = model, num = 1 })
                .OrderBy(cell => cell.pos).Select(WithFirstStatus),
        ];
    }

    private static TreasureHuntCaseData Cell(TreasureHuntGridType type, int id, int count) =>
        new() { type = type, rewardId = id, num = count };

    private static TreasureHuntCaseData WithFirstStatus(TreasureHuntCaseData cell)
    {
        if (TreasureHuntBoard.Around(TreasureHuntBoard.Entrance).Contains(cell.pos)) cell.state = TreasureHuntGridStatus.CanOpen;
        return cell;
    }

    /// <summary>Levels of properties for which the player has a character.</summary>
    private IEnumerable<int> ChooseLevels(int count)
    {
        var owned = Character.All(player).Where(character => character.IsOwned);
        var properties = owned.Select(character => character.Row.MainProperty).ToHashSet();
        return LevelPool.Draw(player, count, row => properties.Contains(PropertyOf(row))).Select(row => row.Id);
    }

    internal static int PropertyOf(LevelConfig_Level row) => Character.Numbers(row.Tags).FirstOrDefault();
}
