/*
 * Adds typed getters to the data of the player being viewed. Stored values pass through Saved,
 * which looks a key up in the current message data, and then through Number, Flag or Date, which
 * turn the text into a value. Membership and world are worked out before frame, card and
 * character, which depend on them. When the viewed player is the own one, card, world and
 * character presence come from the live managers instead.
 */
using System.Globalization;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Reads the viewed player's values. Whatever is absent, damaged or unknown gives a default.</summary>
public static class ViewedPlayer
{
    extension(OtherPlayerDataManager viewed)
    {
        public string GetPlayerName() => string.Concat((viewed.Saved(ProfileKeys.Name) ?? "").Where(letter => !char.IsControl(letter)));

        public int GetTotalLikeNum() => viewed.GetOtherPlayerDataMsgData()?.totalLike ?? 0;

        public int GetPetId() => viewed.Number(ProfileKeys.Pet, absent: -1);

        public int GetPetHomeLookFlag() => viewed.GetOtherPlayerDataMsgData()?.lookHome ?? 0;

        public void SetHomeLookFlag(int flag) => viewed.GetOtherPlayerDataMsgData()?.lookHome = flag;

        // The recounted number wins whenever it is stored; the older key is only its substitute,
        // and 0 follows when both are missing.
        public int HadFinishedLevelCount() => viewed.Number(ProfileKeys.LevelsRecounted, absent: viewed.Number(ProfileKeys.Levels));

        public PlayerIcon GetPlayerIcon() => Known((PlayerIcon)viewed.Number(ProfileKeys.Head));

        public PlayerIconBg GetPlayerIconBg() =>
            Known((PlayerIconBg)viewed.Number(viewed.IsVip() ? ProfileKeys.VipFrame : ProfileKeys.Frame));

        public bool IsVip() => VipDataManager.Instance.IsActivatedByEndDate(viewed.Date(ProfileKeys.MonthCardEnd));

        public int GetOtherPlayerCardBg()
        {
            // For the own player this getter can write: OwnCard may reset the stored card.
            if (viewed.IsFromMyself()) return OwnCard();

            var card = viewed.Number(ProfileKeys.Card, absent: -1);
            return IsVipCard(card) && !viewed.IsVip() ? 0 : card;
        }

        public PuzzleName GetPlayerWorldPuzzleName()
        {
            var name = viewed.Saved(ProfileKeys.World) ?? "";
            // IsDefined accepts exact member names only, so a misspelt name or a number such as
            // "12" falls to Windmill before Enum.Parse could throw or let it through.
            var level = viewed.IsFromMyself() ? PlayerWorldManager.Instance.GetCurrentPlayerWorldPuzzleName()
                : Enum.IsDefined(typeof(PuzzleName), name) ? Enum.Parse<PuzzleName>(name)
                : PuzzleName.Windmill;
            // The own world is checked here too: a level without data or bundle gives way to
            // Windmill, which is itself not checked.
            return Me.GetLevelDataById(level) is not null && AssetProvider.Instance.IsContainLevelBundle(level)
                ? level
                : PuzzleName.Windmill;
        }

        /// <summary>The form of the character that stands in the viewed world.</summary>
        public CharacterForm GetLevelShowCharacterLevel() =>
            Known((CharacterForm)viewed.Number(ProfileKeys.CharacterForm + viewed.GetPlayerWorldPuzzleName(), absent: -1));

        public bool IsShowOtherPlayerCharacterModule()
        {
            var level = viewed.GetPlayerWorldPuzzleName();
            if (viewed.IsFromMyself()) return CharacterSublimationManager.Instance.GetCharacterShownIn(level) is not null;
            if (CharacterSublimationManager.Instance.GetCharacterOf(level) is not { } character) return false;

            var hasForms = CharacterDataManager.Instance.GetCharacterDataById(character)?.IsLevelCharacter == true;
            // Placement is required in both cases. After it, a character with forms is judged by
            // its stored form, one without by its own flag.
            return viewed.Flag(ProfileKeys.CharacterPlaced + level)
                && (hasForms ? viewed.GetLevelShowCharacterLevel() >= 0 : viewed.Flag(ProfileKeys.CharacterShown + level));
        }

        // Only a missing key gives the absent value. Text that is no int, or overflows, gives 0:
        // for GetPetId a missing pet is -1 but "abc" is 0.
        internal int Number(string key, int absent = 0) => viewed.Saved(key) is not { } text ? absent
            : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
            : 0;

        private string? Saved(string key) => viewed.GetOtherPlayerDataMsgData()?.Saved.GetValueOrDefault(key)?.ToString();

        private bool Flag(string key) => bool.TryParse(viewed.Saved(key), out var isSet) && isSet;

        // A missing or malformed date becomes DateTime.MinValue, so IsVip judges it as an end in
        // the distant past.
        private DateTime Date(string key) =>
            DateTime.TryParseExact(viewed.Saved(key), "yyyy,M,d,H,m,s", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
                ? date
                : DateTime.MinValue;
    }

    /// <summary>The own card; a VIP card is given up once the membership has ended.</summary>
    internal static int OwnCard()
    {
        if (IsVipCard(Me.GetPlayerCardVal()) && !Me.IsVipInEffect()) Me.SetPlayCardKey(0);
        return Me.GetPlayerCardVal();
    }

    private static bool IsVipCard(int card) => PlayerHeadManager.Instance.GetPlayerCardDataById(card)?.CardGetType == PlayerCardData.Vip;

    private static T Known<T>(T value) where T : struct, Enum => Enum.IsDefined(value) ? value : default;
}
