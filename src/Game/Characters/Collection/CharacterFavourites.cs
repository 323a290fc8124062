/*
 * Keeps the favourite flag of the characters and reports the first set, the first clear and the
 * first time the limit is reached. SetCharacterIsFavouriteById does the work: it writes the flag,
 * tells the screens, then counts and reports. The counters are stored values, so a report is not
 * repeated while they last.
 */
namespace Brenvale.Game.Characters;

/// <summary>The player's favourite characters. The detail screen keeps the limit.</summary>
public static class CharacterFavourites
{
    private const int FirstSetReport = 1;
    private const int AllSetReport = 2;
    private const int FirstClearedReport = 3;

    private static readonly StoredInt TimesSet = new("SetCharactorFavourteCountDataKey");
    private static readonly StoredInt TimesCleared = new("CancelCharactorFavourteCountDataKey");
    private static readonly StoredInt AllSetReported = new("HadSetCharactorFavourteMaxCountDataKey");
    private static readonly StoredInt HintShown = new("IsHadShowSetFavouriteAlertAnimDataKey");
    private static readonly StoredInt LastSet = new("LastSetFavourteCharactorIdCountDataKey", fallback: -1);

    extension(CharacterDataManager manager)
    {
        public int MaxFavouriteCharacters => 2;

        public int HadSetFavouriteCharacterCount => manager.GetAllFavouriteCharactors().Count;

        public List<CharacterData> GetAllFavouriteCharactors() => manager.AllCharacterDatas.FindAll(data => data.IsFavourite());

        public void SetCharacterIsFavouriteById(int id, bool isFavourite)
        {
            // Setting the same state again ends here, so the counters and the signal follow only
            // real changes.
            if (manager.GetCharacterDataById(id) is not { } data || data.IsFavourite() == isFavourite) return;

            data.SetFavouriteFlag(isFavourite ? 1 : 0);
            manager.FavouriteChanged.Raise(id);
            var times = isFavourite ? TimesSet : TimesCleared;
            // The test sees the count before the increment: 0 reports, 1 and more don't.
            if (times.Value++ == 0) CharacterReports.Favourite(isFavourite ? FirstSetReport : FirstClearedReport);
            // The flag is already written, so the count includes this character: the second
            // favourite gives 2 and reports.
            if (!isFavourite || manager.HadSetFavouriteCharacterCount != manager.MaxFavouriteCharacters || AllSetReported.IsSet) return;

            CharacterReports.Favourite(AllSetReport);
            AllSetReported.IsSet = true;
        }

        public bool IsHadShowSetFavouriteAlertAnim() => HintShown.IsSet;

        public void HadShowSetFavouriteAlertAnim() => HintShown.IsSet = true;

        public void SetLastFavouriteCharacterId(int id) => LastSet.Value = id;
    }
}
