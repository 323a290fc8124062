using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// One character of one player. Other features give a character by <see cref="Grant"/> and answer with <see cref="Info"/>.
/// </summary>
internal sealed class Character
{
    public const int Continents = 7;
    public const int Properties = 6;

    private const int Ssr = 2;

    private Character(Player player, Charactors_Charactor row)
    {
        (Player, Row, Rules) = (player, row, RulesOf(player));
        State = player.Note<CharacterState>(NoteName);
        Costs = new CharacterCosts(Rules, row.RarityLevel >= Ssr);
    }

    public Player Player { get; }
    public Charactors_Charactor Row { get; }
    public CharacterRules Rules { get; }
    public CharacterState State { get; }
    public CharacterCosts Costs { get; }

    public bool IsOwned => State.Forms.Count > 0;

    public bool IsKnowledgeOpen => State.StarStep >= Rules.KnowledgeStar * CharacterState.StepsPerStar;

    /// <summary>Each lit continent adds a level.</summary>
    public int TopLevel => Rules.MaxLevel + State.Continents.Count;

    public List<CBagItem> KnowledgeCost => Costs.Knowledge(State.Continents.Count, Row.CharShard);

    public List<CBagItem> RoadCost => Costs.Road(State.RoadStep, Row.MainProperty);

    private string NoteName => $"character/{Row.Id}";

    public static CharacterRules RulesOf(Player player) => player.Rules.On<CharacterRules>("Characters");

    public static Character? Find(Player player, int id) =>
        player.Tables.Rows<Charactors_Charactor>().Find(row => row.Id == id) is { } row ? new Character(player, row) : null;

    public static IEnumerable<Character> All(Player player) =>
        player.Tables.Rows<Charactors_Charactor>().Select(row => new Character(player, row));

    public bool HasForm(int form) => form == 0 || (form == 1 && Row.IsLevelCharactor == 1);

    /// <summary>Gives a form at no cost; false when the player has it already or the character has no such form.</summary>
    public bool Grant(int form)
    {
        if (!HasForm(form) || !State.Forms.Add(form)) return false;

        Save();
        return true;
    }

    public void Save() => Player.Keep(NoteName, State);

    /// <summary>The goods that unlock a form.</summary>
    public List<CBagItem> UnlockCost(int form)
    {
        var (types, counts) = form == 0 ? (Row.NormalUnlockType, Row.NormalUnlockNeedCount) : (Row.HerUnlockType, Row.HerUnlockNeedCount);
        return [.. Numbers(types).Zip(Numbers(counts), (type, count) => new CBagItem { itemId = type, itemNum = count })];
    }

    /// <summary>The pieces that the player still needs for the first form.</summary>
    public int MissingPieces() => IsOwned
        ? 0
        : UnlockCost(0).Where(item => item.itemId == Row.CharShard)
        .Sum(item => Math.Max(0, item.itemNum - Player.Goods.Count(item.itemId)));

    /// <summary>The cost of the step that leaves a level; empty at the top.</summary>
    public List<CBagItem> LevelCost(int level) => level < TopLevel ? Costs.Level(level) : [];

    public CharactorInfo Info() => new CharacterRecord(this).Full();

    /// <summary>Empty parts are skipped, and -1 ends the list.</summary>
    internal static List<int> Numbers(string cell, char separator = '_') =>
    [
        .. cell.Split(separator, StringSplitOptions.RemoveEmptyEntries)
            .Select(part => int.Parse(part, CultureInfo.InvariantCulture)).TakeWhile(number => number != -1),
    ];
}
