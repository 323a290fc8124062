/*
 * Turns what a player has counted in an ArenaTeam into points under one ArenaTheme. The
 * constructor scores models and characters separately, once, and keeps both lists. Best and
 * Nearest then join one of each into a pair, and Describe lays such a pair out as match data. The
 * theme, team and rules are fixed for the life of the object, so another theme needs another
 * scorer.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Scores what a player sends into a battle. Nothing is drawn, so the details explain every result.</summary>
internal sealed class ArenaScorer
{
    private readonly Player player;
    private readonly ArenaTeam team;
    private readonly ArenaTheme theme;
    private readonly ArenaRules rules;
    private readonly List<ArenaPair> models;
    private readonly List<ArenaPair> fighters;

    /// <summary>
    /// The fields come first because both Score methods read them. Models whose id is not in the
    /// level table are dropped. An empty list gets one default entry, so that Best and Nearest
    /// still have something to join.
    /// </summary>
    public ArenaScorer(Player player, ArenaTeam team, ArenaTheme theme)
    {
        this.player = player;
        this.team = team;
        this.theme = theme;
        rules = ArenaRules.Of(player);
        var levels = player.Tables.Rows<LevelConfig_Level>().ToDictionary(row => row.Id);
        var known = team.Models.Where(model => levels.ContainsKey(model.Id));
        models = [.. known.Select(model => Score(model, levels[model.Id])).DefaultIfEmpty()];
        fighters = [.. team.Fighters.Select(Score).DefaultIfEmpty()];
    }

    /// <summary>
    /// Properties count from 1 and the list from 0, hence the minus one. A property without an
    /// entry counts as level 0.
    /// </summary>
    private int GardenPercent => team.Garden.ElementAtOrDefault(theme.Main - 1) * rules.GardenLevelPercent;

    /// <summary>The model and the character that score best.</summary>
    public ArenaPair Best() => Join(models.MaxBy(model => model.Total), fighters.MaxBy(fighter => fighter.Total));

    /// <summary>The pair whose score is nearest to another one.</summary>
    public ArenaPair Nearest(double score) => models.SelectMany(_ => fighters, Join).MinBy(pair => Math.Abs(pair.Total - score));

    /// <summary>
    /// Name, looks, pet and star limit are read from the player now, the other values from the
    /// counted team. A pair without a model or character gives zeros.
    /// </summary>
    public MatchScoreData Describe(ArenaPair pair)
    {
        var (looks, character) = (PlayerLooks.Of(player, player.UserId), pair.Fighter);
        return new()
        {
            userId = $"{player.UserId}",
            name = looks.Name,
            avatar = looks.HeadName,
            avatarFrame = looks.FrameName,
            pet = Pet.Companion(player, character?.Id ?? 0),
            homeLevel = team.HomeLevel,
            charactorId = character?.Id ?? 0,
            charactorLevel = character?.Level ?? 0,
            charSecond = character?.HasSecondForm == true ? 1 : 0,
            starLevel = character?.Stars ?? 0,
            maxStarLevel = Character.RulesOf(player).MaxStars,
            viewLevel = character?.Knowledge ?? 0,
            astrologyAddRate = (character?.Road ?? 0) / 1000f,
            modelId = pair.Model?.Id ?? 0,
            modelTime = pair.Model?.Seconds ?? 0,
            autoFinish = pair.Model?.Seconds == 0 ? 1 : 0,
            titleCount = pair.OtherTags,
            titleAddRate = pair.TagPercent / 100.0,
            treeScore = GardenPercent / 100f,
            treeAddRate = GardenPercent / 100.0,
            buffAddRate = team.Buff,
            charactorScore = pair.FighterScore,
            modelScore = pair.ModelScore,
            timeScore = pair.TimeScore,
            totalScore = pair.Total,
            buildPowerCharScore = pair.FighterScore,
            buildPowerModeScore = pair.ModelScore,
            totalBuildPower = pair.FighterScore + pair.ModelScore,
        };
    }

    private static ArenaPair Join(ArenaPair model, ArenaPair fighter) =>
        model with { Fighter = fighter.Fighter, FighterScore = fighter.FighterScore };

    private ArenaPair Score(ArenaModel model, LevelConfig_Level level)
    {
        var tags = Character.Numbers(level.Tags);
        var others = tags.Count(tag => tag == theme.Second || tag == theme.Third);

        // Large models have two tags. If only one of them fits, a smaller model with that tag alone is better.
        var sum = (tags.Contains(theme.Main) ? rules.WeekTagPercent : 0) + others * rules.OtherTagPercent;
        // Whole-number division; the minimum of 1 keeps a model without tags from dividing by
        // zero.
        var tagPercent = sum / Math.Max(tags.Count, 1);
        // The bonuses add up and don't multiply. With 15 for tags, 20 for the garden and a buff of
        // 50, which is 5 percent, this is 140.
        var percent = 100 + tagPercent + GardenPercent + team.Buff / 10.0;
        var points = (int)(level.PieceNum * rules.PointsPerPiece * percent / 100);
        return new(model, null, points, PointsForTime(model, level), 0, tagPercent, others);
    }

    /// <summary>
    /// With 500 points, 3 seconds a piece and 200 pieces, 1200 seconds give 250, and 600 or fewer
    /// give the full 500. A time of 0 earns nothing and must not reach the division.
    /// </summary>
    private int PointsForTime(ArenaModel model, LevelConfig_Level level) =>
        model.Seconds == 0 ? 0 : Math.Min(rules.TimePoints * rules.SecondsPerPiece * level.PieceNum / model.Seconds, rules.TimePoints);

    private ArenaPair Score(ArenaFighter fighter)
    {
        // A character without a table row counts as one of another property.
        var isOfWeek = player.Tables.Rows<Charactors_Charactor>().Find(row => row.Id == fighter.Id)?.MainProperty == theme.Main;
        var percent = isOfWeek ? 100 : rules.OtherCharacterPercent;
        return new(null, fighter, 0, 0, fighter.Score * percent / 100, 0, 0);
    }
}
