using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>What the channel's ads want to be told of the game; it goes no further than the log.</summary>
public sealed partial class CNChannelTools
{
    private long mscene1;
    private int mcid;
    private int mcompletion;
    private int mretry_show;

    /// <summary>Unix time; halves go to the even number.</summary>
    public long GetTimeStamp(bool bSecondsflag)
    {
        var time = App.Current.Clock.UtcNow - DateTimeOffset.UnixEpoch;
        return (long)Math.Round(bSecondsflag ? time.TotalSeconds : time.TotalMilliseconds);
    }

    public void setInfoValue(long scene1, int cid, int completion, int retry_show)
    {
        mscene1 = scene1;
        mcid = cid;
        mcompletion = completion;
        mretry_show = retry_show;
    }

    /// <summary>Called by the kit.</summary>
    public void HandleReportOstrel(string javadata)
    {
        var now = (int)GetTimeStamp(true);
        ReportOstrelDictionaryData(javadata, new ReportRow
        {
            ["uptime2"] = now,
            ["player_time"] = now,
            ["commercial"] = 1,
            ["remove_ads"] = 0,
            ["reserve2"] = 0,
            ["scene1"] = mscene1,
            ["cid"] = mcid,
            ["completion"] = mcompletion,
            ["retry_show"] = mretry_show,
        });
    }

    public void ReportOstrelDictionaryData(string javadata, ReportRow reportDict) =>
        Log.Info($"SDKReportData   tableName:{LoadJavaClassHelper.AndroidReportTableName}     data:   {javadata}{reportDict}");
}
