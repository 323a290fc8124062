/*
 * Builds the short look of a player for lists from the cloud save and the owned characters. Of
 * reads the saved choices first and then, where a neighbour already shows the same head or
 * character, looks for a substitute. The substitute is only shown and is not written back. Callers
 * that want a varied row must therefore pass the looks built so far.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>How a player appears to others in lists, as the save tells it.</summary>
/// <param name="Favourite">The character that stands for the player, in its best form.</param>
internal sealed record PlayerLooks(string Name, int Head, int Frame, int Favourite, int Form, int Pet)
{
    private const int FirstCharacter = 1;

    /// <summary>
    /// At least two digits: head 7 gives Icon07, head 12 gives Icon12.
    /// </summary>
    public string HeadName => $"Icon{Head:00}";

    public string FrameName => $"IconBg{Frame:00}";

    /// <param name="neighbours">Who stands beside this player, and should show another head and character if possible.</param>
    public static PlayerLooks Of(Visitor visitor, int userId, params IReadOnlyCollection<PlayerLooks> neighbours)
    {
        var save = new CloudSave(visitor.Data, userId);
        // A missing date or one in another form counts as not running, and so does an end equal to
        // the present moment.
        bool IsRunning(string key) =>
            DateTime.TryParseExact(save[key], "yyyy,M,d,H,m,s", CultureInfo.InvariantCulture, DateTimeStyles.None, out var end)
            && end > visitor.Now.DateTime;
        int Number(string key) => int.TryParse(save[key], CultureInfo.InvariantCulture, out var number) ? number : 0;

        var isVip = IsRunning(ProfileKeys.MonthCardEnd) || IsRunning(ProfileKeys.SubscriptionEnd);
        var owned = Character.All(new Player(visitor, userId, "")).Where(character => character.IsOwned).ToList();
        var favourites = owned.FindAll(character => save[$"{ProfileKeys.Favourite}_{character.Row.Id}"] == "1");
        var favourite = favourites.FirstOrDefault();
        // A player without a favourite is compared as FirstCharacter, because that is what would
        // be shown. Favourites are tried before the other owned characters, and if all are taken
        // the original choice stays.
        if (neighbours.Any(looks => looks.Favourite == (favourite?.Row.Id ?? FirstCharacter)))
            favourite = favourites.Concat(owned).FirstOrDefault(character => neighbours.All(looks => looks.Favourite != character.Row.Id))
                ?? favourite;
        var head = Number(ProfileKeys.Head);
        if (neighbours.Any(looks => looks.Head == head))
            head = FreeHeads(visitor).Find(free => neighbours.All(looks => looks.Head != free));
        return new(
            save[ProfileKeys.Name] ?? $"{userId}",
            head,
            Number(isVip ? ProfileKeys.VipFrame : ProfileKeys.Frame),
            favourite?.Row.Id ?? FirstCharacter,
            favourite?.State.Forms.Max() ?? 0,
            favourite is null ? 0 : Server.Pet.OfCharacter(favourite));
    }

    /// <summary>The heads that everybody has.</summary>
    public static List<int> FreeHeads(Visitor visitor) =>
        [.. visitor.Tables.Rows<PlayerHead_PlayerIcon>().Where(row => row.HeadGetType == 0).Select(row => row.HeadId)];
}
