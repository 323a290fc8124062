using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Who scores best in a ranking period: its star sign, main properties and guards. Every period has others.</summary>
internal sealed class ChampionshipTerms(Player player, ChampionshipPeriod period)
{
    private const int Signs = 12, SignStep = 5, TopicStep = 4, FavouredShare = 600;
    private const float Thousandths = 1000;

    private readonly ChampionshipRules rules = ChampionshipRules.Of(player);

    public int Sign => period.Number * SignStep % Signs + 1;

    /// <summary>What counts of each main property, in percent.</summary>
    public string Shares
    {
        get
        {
            var topics = player.Tables.Rows<ChampAttributesTopic_ChampAttributesTopic>();
            return topics.Count == 0 ? "" : topics[period.Number * TopicStep % topics.Count].RoleAddition;
        }
    }

    public List<int> Favoured => [.. IntPairs.Parse(Shares).Where(share => share.Value >= FavouredShare).Select(share => share.Key)];

    public List<ChampionshipsRoleGuard> Guards => [.. rules.Guards.Select(group => new ChampionshipsRoleGuard
    {
        charId = group.Characters[period.Number % group.Characters.Length],
        addRate = group.Bonus,
    })];

    /// <summary>The characters' score in a model; null when one of them can't come. Without any the model scores nothing.</summary>
    public float? ScoreOf(List<int> characters, int property)
    {
        if (characters.Count == 0) return 0;

        var garden = CharacterScore.Garden(GardenBonus.Of(player, property).Percent);
        return new CharacterTeam(Shares, 1, garden).ScoreOf(player, characters) * (BonusOf(characters[0]) / Thousandths + 1);
    }

    /// <summary>Guards help every character when the player has them.</summary>
    private int BonusOf(int character) =>
        Guards.Where(guard => Character.Find(player, guard.charId) is { IsOwned: true }).Sum(guard => guard.addRate)
        + (Character.Find(player, character)?.Row.AstrologyId == Sign ? rules.SignBonus : 0);
}
