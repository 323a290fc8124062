using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>The loads and shows of one format of <see cref="SDKBUAdsManager"/>, spread over the format's units.</summary>
/// <param name="marks">Null for a format whose units may be requested while they load.</param>
internal sealed class BuAdKind(AdSlot slot, BuMethods methods, UnitLoadMarks? marks, Func<JavaObject?> utility)
{
    private const int MostRetries = 3;

    public AdSlot Slot => slot;

    /// <param name="unit">Null asks for any unit.</param>
    public bool IsReady(string? unit = null) =>
        (unit is null ? utility()?.Call<bool>(methods.IsReady) : utility()?.Call<bool>(methods.IsUnitReady, unit)) == true;

    /// <summary>Requests all units of the format, or other units, which then replace them.</summary>
    public void Request(bool isRetry = false, string? units = null)
    {
        units ??= slot.Units;
        slot.Report(AdAction.RequestCalled);
        if (slot.Format != AdsStyles.Video) slot.CountRetry(isRetry);
        if (units == "") Log.Warning($"SDKBUAdsManager {methods.Request} error: please input correct adUnitId");
        if (units == "" || !slot.TryBeginLoad(IsReady())) return;
        if (slot.Format == AdsStyles.Video) slot.CountRetry(isRetry);
        slot.Units = units;
        utility()?.Call(methods.Request, units);
    }

    public void RequestIfMissing()
    {
        if (slot.Units != "" && !IsReady()) Request();
    }

    /// <inheritdoc cref="IsReady"/>
    public bool Show(AdContext context, string? unit = null)
    {
        if (!slot.TryBeginShow(context, IsReady(unit)))
        {
            Request(units: slot.Format == AdsStyles.Video ? null : unit);
            return false;
        }

        FillOtherUnits(unit);
        slot.IsShowing = true;
        if (unit is null) utility()!.Call(methods.Show);
        else utility()!.Call(methods.ShowUnit, unit);
        return true;
    }

    /// <summary>After a close the unit is loaded again; a failed load is retried three times, and then left to the timer.</summary>
    public void Follow(AdStep step, string unit)
    {
        slot.Follow(step);
        if (step is AdStep.Loaded or AdStep.FailedToLoad) marks?.Release(unit);
        var isRetry = step == AdStep.FailedToLoad && slot.RetryCount < MostRetries;
        if (step != AdStep.Closed && !isRetry) return;
        if (unit == "") Request(isRetry);
        else RequestSingle(unit, isRetry);
    }

    private void FillOtherUnits(string? shown)
    {
        if (!slot.Units.Contains('|')) return;
        foreach (var unit in slot.Units.Split('|').Where(unit => unit != "" && unit != shown && !IsReady(unit))) RequestSingle(unit, false);
    }

    private void RequestSingle(string unit, bool isRetry)
    {
        slot.Report(AdAction.RequestCalled);
        var action = IsReady(unit) ? AdAction.AlreadyLoaded : marks?.TryMark(unit) == false ? AdAction.AlreadyLoading : AdAction.LoadSent;
        slot.Report(action);
        if (action != AdAction.LoadSent) return;
        slot.CountRetry(isRetry);
        slot.IsLoading = true;
        utility()?.Call(methods.Request, unit);
    }
}
