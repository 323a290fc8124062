using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// The player's values by key. Each is stored on the device and, once the cloud save has been loaded, in that save too; from then
/// on the save is what everybody reads, and every change goes there.
/// </summary>
public sealed partial class UserDataManager : InnerSingleton<UserDataManager>
{
    private const string StoredUserId = "Quenmoor_UserId";
    private static readonly AppLocal<Signal<bool>> loadDataComplete = new(() => new());
    private readonly Settings device = App.Current.Get<Settings>();
    private readonly AccountKeys accountKeys = new(App.Current.Get<Settings>());
    private readonly LoginChanges loginChanges = new();
    private Dictionary<string, object?>? userData = [];
    private string gameCenterId = "";

    /// <summary>A login has succeeded.</summary>
    public bool InitedSuccess;

    /// <summary>The cloud save has been loaded; false again while another login is under way.</summary>
    public bool FirstUpdate;

    /// <summary>The server's data of the current login: userId, gameid, sceneId, token.</summary>
    public Dictionary<string, object?>? UserInfoData = [];

    /// <summary>Takes a changed value to the cloud save; the account layer sets it.</summary>
    internal Action<string, string>? Push;

    /// <summary>Raised with true when the cloud save has been loaded.</summary>
    public static Signal<bool> LoadDataComplete => loadDataComplete.Value;

    private bool IsCloudMode => InitedSuccess && FirstUpdate;

    public void Init() => userData ??= [];

    /// <summary>
    /// Replaces the player's values by a cloud save. Without a readable one there are none, and every read gives its default.
    /// </summary>
    public void JsonConvertToDictionary(string? json)
    {
        userData = Json.ReadMap(json);
        if (userData is null) Log.Error("[UserDataManager][JsonConvertToDictionary] json转换失败 : the cloud save is no JSON object");
    }

    /// <summary>Adds to a save that has just been loaded what has changed while the same account logged in again.</summary>
    public void KeepLoginChanges()
    {
        foreach (var (key, value) in loginChanges.Take(GetUserId())) Correct(key, value);
    }

    /// <summary>Corrects a save that has just been loaded by this device's copies, after changes were lost on their way to it.</summary>
    public void RestoreLostChanges()
    {
        foreach (var (key, value) in accountKeys.CopiesOf(GetUserId()).Where(copy => GetString(copy.Name) != copy.Value).ToList())
            Correct(key, value);
    }

    public string GetString(string key, string defaultValue = "", KeyStore store = KeyStore.Synced)
    {
        if (store != KeyStore.Synced || !IsCloudMode) return device.GetText(key, defaultValue);
        return userData is not null && userData.TryGetValue(key, out var value) ? ToText(value) : defaultValue;
    }

    public void SetString(string key, string? value, KeyStore store = KeyStore.Synced)
    {
        if (store != KeyStore.Device) accountKeys.Add(key, isCopy: store == KeyStore.Synced);
        value ??= "";
        var before = GetString(key);
        if (userData is not null) userData[key] = value;
        device.Set(key, value);
        if (store != KeyStore.Synced || before == value) return;
        if (IsCloudMode) Push?.Invoke(key, value);
        else if (InitedSuccess) loginChanges.Note(GetUserId(), key, value);
    }

    public bool HasKey(string key, bool OnlyLocation = false) =>
        OnlyLocation ? HasKeyFromLocation(key) : userData?.ContainsKey(key) == true;

    /// <summary>The keys of the player's values that begin with these letters.</summary>
    public List<string> KeysWith(string start) => [.. (userData ?? []).Keys.Where(key => key.StartsWith(start, StringComparison.Ordinal))];

    public bool HasKeyFromLocation(string key) => device.Has(key);

    /// <summary>Forgets a value here; the cloud save keeps it. True when there was one in memory.</summary>
    public bool RemoveKey(string key)
    {
        device.Delete(key);
        return userData?.Remove(key) == true;
    }

    /// <summary>Makes everything in <see cref="AccountLocal{T}"/> and <see cref="KeyStore.Account"/> that of the current login.</summary>
    public void SwitchAccount()
    {
        if (accountKeys.SwitchTo(GetUserId())) AccountValues.StartAfresh();
    }

    /// <summary>The id of the current login, else that of the last one on this device.</summary>
    public string GetUserId()
    {
        var id = ToText(UserInfoData?.GetValueOrDefault("userId"));
        return id != "" ? id : GetString(StoredUserId);
    }

    public string GetGameCenterId() => gameCenterId;

    public void SetGameCenterId(string gcId) => gameCenterId = gcId;

    private void Correct(string key, string value)
    {
        userData?[key] = value;
        Push?.Invoke(key, value);
    }

    /// <summary>A list stands for its last value.</summary>
    internal static string ToText(object? value) => value switch
    {
        null => "",
        string text => text,
        IList { Count: > 0 } list when list[^1] is { } last => ToText(last),
        ICollection => Json.Write(value),
        _ => Convert.ToString(value, Format) ?? "",
    };
}
