/*
 * Serves profile cards by user number and handles the owner's choices about them, as well as
 * reports. Fetch builds the card in steps: the basic state, the permitted keys of the save, then
 * the shares that other message classes registered with AtProfile, and last the hiding of pages.
 * The two choices are stored in ProfileState, which Fetch reads again for the next viewer.
 */
using System.Globalization;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Players' cards: reading them, hiding the own one, and reporting a player.</summary>
internal sealed class ProfileMessages : IMessages
{
    private const string LevelTotalKey = "LevelAllCount";
    /// <summary>
    /// In characters. A longer value is left out whole, not cut; one of exactly 64 still passes.
    /// </summary>
    private const int LongestValue = 64;
    private const int LastReportPlace = 4;

    public void Map(MessageRoutes routes)
    {
        routes.On("checkorder/" + OtherPlayerDataRequestKey.Path,
            (Player player, OtherPlayerDataRequestKey request) => Fetch(player, request, routes));
        routes.On(NetMessageId.CHANGE_USERINFO_PUBLIC_STATE, SetSharing);
        routes.On(NetMessageId.PETHOME_SET_LOOKHOME, SetLookHome);
        routes.On(NetMessageId.GAME_REPORT_PLAYER, Report);
        routes.AtLogin((player, _, state) => state.closeShare = ProfileState.Of(player).CloseShare);
    }

    /// <summary>The number of models that a player's game can collect, or 0 before the game has counted them.</summary>
    internal static int LevelTotal(Player player) =>
        int.TryParse(player.Save[LevelTotalKey], CultureInfo.InvariantCulture, out var total) ? total : 0;

    private static Reply<OtherPlayerDataMsgData> Fetch(Player player, OtherPlayerDataRequestKey request, MessageRoutes routes)
    {
        // Comes before the lookup, so that a resident's card is read after the update.
        Residents.Update(player);
        if (Find(player, request.userId) is not { } viewed) return NetWorkErrorCode.INVALID_PARAM;

        var state = ProfileState.Of(viewed);
        // The state is the viewed player's, but allLevels_CN is the number that the asking
        // player's own game has counted. lookHome must be set here already, as the pet home's
        // share reads it.
        var card = new OtherPlayerDataMsgData
        {
            userId = $"{viewed.UserId}",
            closeShare = state.CloseShare,
            lookHome = state.LookHome,
            totalLike = state.Likes,
            allLevels_CN = LevelTotal(player),
        };
        CopySaved(viewed, request.keys, card);
        routes.FillProfile(viewed, card);
        // Hiding has to come last, since the registered shares would otherwise fill the lists
        // again. Owners still see their own card in full.
        if (state.CloseShare == 1 && viewed.UserId != player.UserId) HidePages(card);
        return card;
    }

    /// <summary>The request can only narrow the list of public keys.</summary>
    private static void CopySaved(Player viewed, IEnumerable<string> wanted, OtherPlayerDataMsgData card)
    {
        var world = viewed.Save[ProfileKeys.World] ?? "Windmill";
        // These three keys depend on the world that is shown, so they are built here and added
        // whether or not the request names them.
        string[] character = [ProfileKeys.CharacterShown + world, ProfileKeys.CharacterPlaced + world, ProfileKeys.CharacterForm + world];
        foreach (var key in ProfileKeys.All.Intersect(wanted).Concat(character))
        {
            if (viewed.Save[key] is { Length: <= LongestValue } value) card.Saved[key] = value;
        }
    }

    /// <summary>
    /// Empties the badges, cards and favourites and removes four counts. What else the card holds,
    /// such as the likes and the remaining saved values, stays visible.
    /// </summary>
    private static void HidePages(OtherPlayerDataMsgData card)
    {
        (card.achievementId, card.cardList, card.loveCharIdList) = ([], [], []);
        string[] counts = [ProfileKeys.Cities, ProfileKeys.FirstWorldCities, ProfileKeys.SecondWorldCities, ProfileKeys.Kits];
        foreach (var key in counts) card.Saved.Remove(key);
    }

    private static Reply<PlayerChangeInfoPublicStateData> SetSharing(Player player, PlayerChangeInfoPublicStateData request)
    {
        if (request.closeShare is not (0 or 1)) return NetWorkErrorCode.INVALID_PARAM;

        ProfileState.Change(player, state => state.CloseShare = request.closeShare);
        return request;
    }

    private static Reply<LookHomeData> SetLookHome(Player player, LookHomeData request)
    {
        // 0 is accepted from everyone, 1 only once the pet home has been opened, and other numbers
        // are refused.
        if (request.lookHome != 0 && (request.lookHome != 1 || !ProfileState.Of(player).HasPetHome)) return NetWorkErrorCode.INVALID_PARAM;

        ProfileState.Change(player, state => state.LookHome = request.lookHome);
        return request;
    }

    /// <summary>Files the report for a person to read; it has no other effect.</summary>
    private static Reply Report(Player player, ReportPlayerReq request)
    {
        if (request.reportPos is < 1 or > LastReportPlace) return NetWorkErrorCode.INVALID_PARAM;
        // An unknown user and the player's own number get the same refusal, before anything is
        // stored.
        if (Find(player, request.cheatUserId) is not { } other || other.UserId == player.UserId) return NetWorkErrorCode.INVALID_PARAM;

        var text = $"user {other.UserId}, place {request.reportPos}";
        player.Data.Change($"""
            INSERT INTO reports (made, user_id, subject, text)
            VALUES ({player.Now.ToUnixTimeMilliseconds()}, {player.UserId}, 'player', {text})
            """);
        return NetWorkErrorCode.OK;
    }

    /// <summary>
    /// Takes plain digits only, so "+5", "-5" and " 5" give null, as does a number too large for an
    /// int. A number without an account gives null too, so no Player is made for it.
    /// </summary>
    private static Player? Find(Visitor visitor, string userId) =>
        int.TryParse(userId, NumberStyles.None, CultureInfo.InvariantCulture, out var id)
        && visitor.Data.Value<int>($"SELECT count(*) FROM accounts WHERE user_id = {id}") > 0
            ? new Player(visitor, id, "")
            : null;
}
