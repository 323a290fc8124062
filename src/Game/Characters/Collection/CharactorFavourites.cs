/*
 * Adds favourite handling to CharactorDataManager through extension members, with counters and
 * one-time marks kept in stored values. A change goes through SetCharactorIsFavouriteById, which
 * writes the flag, raises the state event and then reports first-time milestones. The list and
 * count of favourites are worked out from the characters' own flags at each call, not cached.
 */
namespace Brenvale.Game.Characters;

/// <summary>The player's favourite characters. The detail screen keeps the limit.</summary>
public static class CharactorFavourites
{
    private const int FirstSetReport = 1;
    private const int AllSetReport = 2;
    private const int FirstClearedReport = 3;

    private static readonly StoredInt TimesSet = new("SetCharactorFavourteCountDataKey");
    private static readonly StoredInt TimesCleared = new("CancelCharactorFavourteCountDataKey");
    private static readonly StoredInt AllSetReported = new("HadSetCharactorFavourteMaxCountDataKey");
    private static readonly StoredInt HintShown = new("IsHadShowSetFavouriteAlertAnimDataKey");
    private static readonly StoredInt LastSet = new("LastSetFavourteCharactorIdCountDataKey", fallback: -1);

    extension(CharactorDataManager manager)
    {
        public int MaxFavouriteCharactors => 2;

        public int HadSetFavouriteCharactorCount => manager.GetAllFavouriteCharactors().Count;

        public List<CharactorData> GetAllFavouriteCharactors() => manager.allCharactorDatas.FindAll(data => data.IsFavourite());

        public void SetCharactorIsFavouriteById(int id, bool isFavourite)
        {
            // An unknown id or an unchanged state ends here, so a repeated call raises no event
            // and moves no counter.
            if (manager.GetCharactorDataById(id) is not { } data || data.IsFavourite() == isFavourite) return;

            data.SetFavouriteFlag(isFavourite ? 1 : 0);
            manager.CharactorFavouriteStateChange.Raise(id);
            var times = isFavourite ? TimesSet : TimesCleared;
            if (times.Value++ == 0) CharactorReports.Favourite(isFavourite ? FirstSetReport : FirstClearedReport);
            // The flag is already written, so the count includes this character: with one
            // favourite before, the second makes it 2, equal to the maximum, and the stored mark
            // lets that report go out once.
            if (!isFavourite || manager.HadSetFavouriteCharactorCount != manager.MaxFavouriteCharactors || AllSetReported.IsSet) return;

            CharactorReports.Favourite(AllSetReport);
            AllSetReported.IsSet = true;
        }

        public bool IsHadShowSetFavouriteAlertAnim() => HintShown.IsSet;

        public void HadShowSetFavouriteAlertAnim() => HintShown.IsSet = true;

        public void SetLastFavouriteCharactorId(int id) => LastSet.Value = id;
    }
}
