/*
 * Writes everything that others can see of a simulated player, from its save and pets to its
 * medals. The constructor fixes the share of progress for one day, and Write applies it to each
 * table by taking the first part of its rows. Choices are drawn from the resident's seed by
 * subject, so writing again gives the same choice from the same list. The summary is passed along
 * and filled by several steps, so it is kept only after them. Write's steps depend on their order,
 * as the world needs the characters and the medals need the looks.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Derives a resident's save from one share of finished content, so that all figures fit together and never shrink.</summary>
internal sealed class ResidentProgress
{
    private const int MostLikes = 900;
    private const int MostPropsPerLevel = 3;
    private const int VipFrame = 2;
    private const int VipCard = 1;

    private readonly Player resident;
    private readonly Resident nature;
    private readonly ResidentRule rule;
    private readonly double share;

    public ResidentProgress(Visitor visitor, Resident nature, int day)
    {
        (this.nature, rule, share) = (nature, nature.Rule, nature.ProgressOn(day));
        resident = new Player(visitor, nature.UserId, "");
    }

    public void Write()
    {
        // Cities listed in the second world's table are told apart by id; the remaining ones count
        // as the first world's.
        var secondWorld = resident.Tables.Rows<WorldTwoLevelConfig_WorldTwoCity>().Select(city => city.LevelCityId).ToHashSet();
        var cityRows = resident.Tables.Rows<LevelConfig_LevelCity>();
        var cities = cityRows.ConvertAll(city => Character.Numbers(city.LevelArray));
        // The index works because ConvertAll keeps the order, so cities[i] belongs to cityRows[i].
        var secondCities = cities.Where((_, index) => secondWorld.Contains(cityRows[index].Id)).ToList();
        var kits = resident.Tables.Rows<LevelKit_LevelKit>().ConvertAll(kit => Character.Numbers(kit.LevelArray));
        // City and kit models are cut separately, so both advance together: at a share of 0.5, 40
        // city models and 10 kit models give 20 and 5. Whole sets are finished in turn, because
        // the models are laid out set after set.
        var finished = Reached(cities.SelectMany(city => city)).Concat(Reached(kits.SelectMany(kit => kit))).ToList();
        // TrueForAll is true for an empty set, so the test of Count keeps a city without models
        // from counting as complete.
        int Complete(List<List<int>> sets) => sets.Count(set => set.Count > 0 && set.TrueForAll(finished.Contains));

        Store(ProfileKeys.LevelsRecounted, finished.Count);
        Store(ProfileKeys.Cities, Complete(cities));
        Store(ProfileKeys.FirstWorldCities, Complete(cities) - Complete(secondCities));
        Store(ProfileKeys.SecondWorldCities, Complete(secondCities));
        Store(ProfileKeys.Kits, Complete(kits));

        var summary = new SendCompletePercentData { name = rule.Name, modes = finished.Count, unlockSuit = Complete(kits) };
        // On a scale where 10,000 is everything: 25 of 50 models give 5,000. The lower bound of 1
        // avoids a division by zero when the tables are empty.
        summary.completePercent = finished.Count * 10_000 / Math.Max(1, cities.Concat(kits).Sum(set => set.Count));
        WriteLooks(summary);
        WriteModels(finished);
        WriteCharacters(summary);
        foreach (var pet in Reached(resident.Tables.Rows<Pet_Pet>())) Pet.Find(resident, pet.Id)?.Grant();
        WriteWorld(finished);
        if (rule.House is { } house) new Room(resident).Furnish(house.Floor, house.ToPoints());
        ResidentGarden.Grow(resident, nature, share);
        var showsHome = ResidentHome.TryFurnish(resident, nature, share);
        WriteBadges();
        WriteMedals(summary, Complete(cities));
        resident.Keep(ProgressMessages.Summary, summary);
        // Comes after TryFurnish, so that only a furnished island is opened to visitors. Likes can
        // only rise: a share of 0.5 gives at least 225, and a higher number already stored is
        // kept.
        ProfileState.Change(resident, state =>
            (state.CloseShare, state.LookHome, state.Likes) =
                (rule.IsClosed ? 1 : 0, showsHome ? 1 : 0, Math.Max(state.Likes, (int)(share * share * MostLikes))));
    }

    private void WriteLooks(SendCompletePercentData summary)
    {
        var heads = PlayerLooks.FreeHeads(resident);
        // The frame and the card reserved for VIPs are taken out first, so that an ordinary
        // resident cannot draw them.
        var frames = resident.Tables.Rows<PlayerHead_PlayerIconBg>().Select(row => row.BgId).Where(id => id != VipFrame);
        var cards = resident.Tables.Rows<PlayerCard_PlayerCard>().Select(row => row.CardId).Where(id => id != VipCard);
        var (head, frame) = (Pick(heads, "head"), Pick(Reached(frames), "frame"));
        Store(ProfileKeys.Name, rule.Name);
        Store(ProfileKeys.Head, head);
        Store(ProfileKeys.Frame, frame);
        Store(ProfileKeys.VipFrame, VipFrame);
        Store(ProfileKeys.Card, rule.IsVip ? VipCard : Pick(Reached(cards), "card"));
        // The end moves with each writing and so stays ahead. Its form must match the one that
        // PlayerLooks parses, or the VIP frame would not show.
        if (rule.IsVip) Store(ProfileKeys.MonthCardEnd, resident.Now.AddDays(30).ToString("yyyy,M,d,0,0,0", CultureInfo.InvariantCulture));
        (summary.avatar, summary.avatarFrame) = ($"Icon{head:00}", $"IconBg{(rule.IsVip ? VipFrame : frame):00}");
        (summary.heads, summary.headIcons) = (heads.Count, Reached(frames).Count);
    }

    /// <summary>Each finished model with the seconds in which it was built; some were finished by magic.</summary>
    private void WriteModels(List<int> finished)
    {
        const double magicShare = 0.1, quickestPiece = 3, slowestPiece = 9;
        var values = new Dictionary<string, string>();
        foreach (var row in resident.Tables.Rows<LevelConfig_Level>().Where(row => finished.Contains(row.Id)))
        {
            // One draw decides both magic and pace. Below 0.1 the time is -1; at 0.5 each piece
            // takes 6 seconds, so 100 pieces take 600. It hangs on the model's id, so the time
            // stays the same on later days.
            var skill = Draw($"model{row.Id}");
            var seconds = skill < magicShare ? -1 : (int)(row.PieceNum * (quickestPiece + (slowestPiece - quickestPiece) * skill));
            values[row.NameDes + ProfileKeys.Finished] = "1";
            values[row.NameDes + ProfileKeys.Seconds] = seconds.ToString(CultureInfo.InvariantCulture);
        }

        resident.Save.Fill(values);
    }

    private void WriteCharacters(SendCompletePercentData summary)
    {
        // Sorted by a fixed draw, so each resident has its own order, and a growing share only
        // adds to those already owned.
        var owned = Reached(Character.All(resident).OrderBy(character => Draw($"character{character.Row.Id}")));
        foreach (var character in owned)
        {
            // Squaring keeps levels low early on: a share of 0.5 with a highest level of 40 gives
            // 10.
            character.State.Level = Math.Max(1, (int)(share * share * character.Rules.MaxLevel));
            // Whole-number division, from left to right: level 45 with 10 levels per star gives 4,
            // halved 2, thus the steps of two full stars.
            character.State.StarStep = character.State.Level / character.Rules.LevelsPerStar / 2 * CharacterState.StepsPerStar;
            // Form 0 goes to each owned character, which also gives WriteWorld's Max a value to
            // find.
            character.State.Forms.Add(0);
            // The draw is fixed and the share does not shrink, so a form once reached stays
            // reached.
            if (character.HasForm(1) && share > Draw($"form{character.Row.Id}")) character.State.Forms.Add(1);
            character.Save();
        }

        foreach (var character in owned.Take(2)) Store($"{ProfileKeys.Favourite}_{character.Row.Id}", 1);
        (summary.roleCount, summary.secRoleCount) = (owned.Count, owned.Count(character => character.State.Forms.Count > 1));
    }

    /// <summary>The character that belongs to the world's level stands in it, if the resident owns it.</summary>
    private void WriteWorld(List<int> finished)
    {
        var (levels, picked) = (resident.Tables.Rows<LevelConfig_Level>(), Pick(finished, "world"));
        // The rule's world comes before the drawn one. With no finished model the pick is 0, and
        // the world is null unless a row has that id.
        var world = rule.World ?? levels.Find(row => row.Id == picked)?.NameDes;
        Store(ProfileKeys.World, world);

        var level = levels.Find(row => row.NameDes == world)?.Id;
        var link = resident.Tables.Rows<LevelConfigCharactor_LevelCharacter>().Find(row => row.Id == level);
        // Without an owned character for this level, only the world itself is stored.
        if (link is null || Character.Find(resident, link.CharactorId) is not { IsOwned: true } character) return;

        Store(ProfileKeys.CharacterPlaced + world, true);
        Store(ProfileKeys.CharacterShown + world, true);
        Store(ProfileKeys.CharacterForm + world, character.State.Forms.Max());
    }

    /// <summary>Stores the counters from which the medals follow.</summary>
    private void WriteMedals(SendCompletePercentData summary, int cities)
    {
        // Reads modes and unlockSuit, set in Write, and headIcons, set by WriteLooks, so it must
        // run after both.
        Store(ProfileKeys.Levels, summary.modes);
        Store("cityCompleteStr", cities);
        Store("usePropCountStr", (int)(summary.modes * Draw("props") * MostPropsPerLevel));
        Store("AchiThemeControlStateKey", summary.unlockSuit);
        Store("AchiLoveAvaterFrameStateKey", summary.headIcons);
    }

    /// <summary>Of each group of arena badges a resident holds the easiest ones.</summary>
    private void WriteBadges()
    {
        foreach (var group in resident.Tables.Rows<Achievement_ArenaAchievement>().GroupBy(row => row.GroupId))
        {
            // Of 6 badges at a share of 0.5, 3 are reached; a draw of 0.4 then takes 1 + 2, so all
            // 3. A group with none reached gives none.
            var won = Reached(group).Take(1 + (int)(Draw($"badges{group.Key}") * group.Count()));
            // Badges that already have a win are passed over, so that repeated writing does not
            // award them again.
            foreach (var row in won.Where(row => Badge.Of(resident, row.Id).Wins == 0)) Badge.Award(resident, row.Id);
        }
    }

    /// <summary>
    /// Rounds down: 7 items at 0.5 give the first 3. As it takes a prefix, a larger share keeps all
    /// earlier items, provided the caller's order is stable.
    /// </summary>
    private List<T> Reached<T>(IEnumerable<T> items)
    {
        var all = items.ToList();
        return all[..(int)(all.Count * Math.Clamp(share, 0, 1))];
    }

    /// <summary>
    /// A draw stays below 1, so the index stays below the count; an empty list gives 0.
    /// </summary>
    private int Pick(List<int> ids, string subject) => ids.ElementAtOrDefault((int)(Draw(subject) * ids.Count));

    private double Draw(string subject) => nature.Draw(subject);

    private void Store(string key, object? value) => resident.Save.Apply([new(key, value?.ToString())]);
}
