/*
 * Supplies table names that the row methods of OstrelMgr hand to SendOstrelDataReport, which
 * passes them on unchanged to SDKMgr. A changed value therefore sends the rows to a different
 * table.
 */
namespace Brenvale.Game.Kits;

/// <summary>The names of the report tables that <see cref="OstrelMgr"/> writes to.</summary>
public static class OstrelEventName
{
    public const string userGuideTable = "brenvale_user_guide";
    public const string gamesLevel = "brenvale_games_level";
    public const string gameActivity = "brenvale_games_activity";
    public const string gameActivity1 = "brenvale_games_activity1";
    public const string gamescurrency = "brenvale_games_currency";
    public const string gamespurchase = "brenvale_games_purchase";
    public const string gamesfeedback = "brenvale_games_feedback";
    public const string gameDataSave = "brenvale_games_datasave";
}
