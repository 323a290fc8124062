/*
 * Builds a ReportRow for each kind of report and sends it through SendOstrelDataReport, which adds
 * the time, turns the row into text and passes it to SDKMgr with the table name. Columns travel in
 * the order in which the initialisers write them. Enum arguments are cast to int first, because
 * the row would otherwise write their names.
 */
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Kits;

/// <summary>Rows about what players do, one table for each subject.</summary>
public sealed partial class OstrelMgr
{
    /// <summary>
    /// Upper limit of the purchase_time column: 300 purchases are reported as 255.
    /// </summary>
    private const int MostPurchases = 255;

    /// <summary>
    /// The level's name is looked up from PuzzleManager.CurrentLevel and not passed in, so call
    /// this while the level is still the current one. If no data is found for that level, the
    /// column is empty.
    /// </summary>
    public void SendGamesLevelReport(int scene, int action, int timeConsume, int prompt) => SendOstrelDataReport(
        OstrelEventName.gamesLevel, new ReportRow
        {
            ["action"] = action,
            ["level_name"] = LevelName(),
            ["scene"] = scene,
            ["prompt"] = prompt,
            ["time_consume"] = timeConsume,
        });

    /// <summary>
    /// The casts to int also select the private overload, which takes the table as its first
    /// argument and is shared with SendActivityReport1.
    /// </summary>
    public void SendActivityReport(ActivityScene scene, string level, ActivityAction action, int events) =>
        SendActivityReport(OstrelEventName.gameActivity, (int)scene, level, (int)action, events);

    public void SendActivityReport1(int scene, string level, int action, int events) =>
        SendActivityReport(OstrelEventName.gameActivity1, scene, level, action, events);

    /// <summary>
    /// The purchase count is cut off at MostPurchases, while number is the constant text 1,
    /// whatever was bought.
    /// </summary>
    public void SendGamesPurchaseReport(PayProductEnum scene, PurchaseAction action, PurchaseEnterType type, int buySuccessCount) =>
        SendOstrelDataReport(OstrelEventName.gamespurchase, new ReportRow
        {
            ["scene"] = (int)scene,
            ["action"] = (int)action,
            ["number"] = "1",
            ["entrance"] = (int)type,
            ["purchase_time"] = Math.Min(buySuccessCount, MostPurchases),
        });

    public void SendGamesCurrencyReport(int scene, int item, int number) =>
        SendOstrelDataReport(OstrelEventName.gamescurrency, new ReportRow { ["item"] = item, ["scene"] = scene, ["number"] = number });

    public void SendFeedbackReport(int version, string feedbackCentext, string uid) => SendOstrelDataReport(
        PellixUtils.FeedbackTable, new ReportRow { ["versioncode"] = version, ["text"] = feedbackCentext, ["userid"] = uid });

    public void SendDataSave(int loginType, int action, string userId) => SendOstrelDataReport(
        OstrelEventName.gameDataSave, new ReportRow { ["Login_type"] = loginType, ["action"] = action, ["Userid"] = userId });

    public void SendNewGuideReport(int action, int scene) =>
        SendOstrelDataReport(OstrelEventName.userGuideTable, new ReportRow { ["action"] = action, ["scene"] = scene });

    /// <summary>Sends a row with the time at its end.</summary>
    public void SendOstrelDataReport(string tableName, ReportRow reportDict)
    {
        // Writes into the caller's own row. If the row is sent again, the new time replaces the
        // old one in its place instead of adding a second column.
        reportDict["uptime"] = U2TimeUtils.GetTimeStamp();
        var body = TransReportData(reportDict);
        Log("Report_GamesOstrelData  data:" + body);
        SDKMgr.Instance.ReportData(tableName, body);
    }

    /// <summary>
    /// A guide row with action 1 and scene 2 becomes action=1&amp;scene=2&amp;uptime= followed by
    /// the time.
    /// </summary>
    public string TransReportData(ReportRow reportDict) => reportDict.ToString();

    private void SendActivityReport(string table, int scene, string level, int action, int events) =>
        SendOstrelDataReport(table, new ReportRow { ["events"] = events, ["scene"] = scene, ["level"] = level, ["action"] = action });

    /// <summary>The English name of the level that is being played.</summary>
    private static string LevelName() => PlayerDataManager.Instance.GetLevelDataById(PuzzleManager.Instance.CurrentLevel) is { } level
        ? LanguageManager.Instance.GetInfoByLevelNameID((int)LanguageType.English, level.NameID)
        : "";
}
