/*
 * Holds the participation and puzzle items of one activity and stores as JSON which of them were
 * received. AddParticipation and AddPuzzle fill the lists; PatiDatas and PuzzleDatas return sorted
 * copies, and load the marks first if the manager's key has changed since the last load. An item
 * calls SaveData once its reward is granted.
 */
using System.Text.Json;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The welfare of one activity. Only what was received is stored; every other status follows from the player's data.</summary>
public sealed class WelfareActivityModel(OverallActivityType activityType, IWelfare manager)
{
    private readonly List<WelfareItemData> patiDatas = [];
    private readonly List<WelfareItemData> puzzleDatas = [];
    /// <summary>
    /// The key whose marks the items carry now. It starts as null, so the first sorted read loads
    /// them.
    /// </summary>
    private string? loadedKey;

    public OverallActivityType ActivityType => activityType;

    public IWelfare Manager => manager;

    /// <summary>Claimable items first, received ones last.</summary>
    public List<WelfareItemData> PatiDatas => Sorted(patiDatas);

    public List<WelfareItemData> PuzzleDatas => Sorted(puzzleDatas);

    public void AddParticipation(int id, int text, string? reward, int times) =>
        patiDatas.Add(new WelfareItemPatiData(this, id, text, reward, times));

    public void AddPuzzle(int id, int text, string? reward, int type, int param) =>
        puzzleDatas.Add(new WelfareItemPuzzleData(this, id, text, reward, type, param));

    public bool IsShowRedDot() => IsShowPatiRedDot() || IsShowPuzzleRedDot();

    /// <summary>
    /// Claimable items sort first, so looking at the first one is enough; an empty list does not
    /// match the pattern.
    /// </summary>
    public bool IsShowPatiRedDot() => PatiDatas is [{ Status: WelfareItemStatus.CanRecieve }, ..];

    public bool IsShowPuzzleRedDot() => PuzzleDatas is [{ Status: WelfareItemStatus.CanRecieve }, ..];

    /// <summary>Replaces all marks by the stored ones, so that none passes to another account.</summary>
    public void LoadData()
    {
        loadedKey = manager.GetWelfareDataKey();
        var stored = Read(UserDataManager.Instance.GetString(loadedKey));
        Mark(patiDatas, stored?.patiDatas);
        Mark(puzzleDatas, stored?.puzzleDatas);
    }

    /// <summary>
    /// Writes the status of each item, though Mark looks only for Finished when the text is read
    /// back.
    /// </summary>
    public void SaveData() => UserDataManager.Instance.SetString(
        manager.GetWelfareDataKey(), JsonSerializer.Serialize(new Stored(Entries(patiDatas), Entries(puzzleDatas))));

    private static List<Entry?> Entries(List<WelfareItemData> items) => [.. items.Select(item => new Entry(item.Id, item.Status))];

    /// <summary>
    /// Records compare by value, so an item counts as received only if its id is stored together
    /// with Finished. With nothing stored, each mark is cleared.
    /// </summary>
    private static void Mark(List<WelfareItemData> items, List<Entry?>? stored) =>
        items.ForEach(item => item.IsReceived = stored?.Contains(new Entry(item.Id, WelfareItemStatus.Finished)) == true);

    private static Stored? Read(string text)
    {
        try
        {
            return text == "" ? null : JsonSerializer.Deserialize<Stored>(text);
        }
        catch (JsonException)
        {
            // Text that is not valid JSON counts as nothing stored.
            return null;
        }
    }

    private List<WelfareItemData> Sorted(List<WelfareItemData> items)
    {
        // The marks must be right before sorting, because Status depends on them.
        if (loadedKey != manager.GetWelfareDataKey()) LoadData();
        // The caller gets a new list, so its order stays the same when a status changes later.
        return [.. items.OrderBy(item => item.Status).ThenBy(item => item.Id)];
    }

    private sealed record Entry(int id, WelfareItemStatus status);

    private sealed record Stored(List<Entry?>? patiDatas, List<Entry?>? puzzleDatas);
}
