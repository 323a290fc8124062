/*
 * Fetches one version of a bundle over HTTP, checks its CRC and format, and saves it to the cache
 * on a background worker. Run is a coroutine that calls finish once: straight after a failed
 * request, or when checking and saving are over. It clears the shared IsContentDamaged flag at the
 * start and sets it only when received bytes fail the check, so network and disk errors leave it
 * false.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Assets;

/// <summary>Fetches one bundle from the content server, checks it and writes it to the cache.</summary>
internal sealed class BundleDownload(BundleEntry entry)
{
    private const string Platform = "Android";
    private const float TimeoutSeconds = 120;

    private readonly string url = $"{HttpUrlConfig.GetBaseURI()}{Platform}/Version_{entry.Version}/{Uri.EscapeDataString(entry.Name)}";

    /// <param name="finish">Gets the bundle's bytes, or what went wrong.</param>
    public IEnumerator Run(Action<byte[], string?> finish)
    {
        AssetBundleManager.Instance.IsContentDamaged = false;
        using var request = WebRequest.Get(url);
        request.TimeoutSeconds = TimeoutSeconds;
        yield return request.Send();
        if (request.HasFailed)
        {
            Report($"{entry.Name}-{request.Error}");
            finish([], Describe(request.Error));
            yield break;
        }

        // Checking and writing would cost the frame several milliseconds.
        var (bytes, file) = (request.Bytes, DatabaseAssetBundle.GetPathAssetBundle(entry.Name));
        string? error = null;
        // The lambda writes error on the worker; it is read only after this yield resumes.
        yield return App.Current.Get<BackgroundWork>()
            .Run(() => error = IsPublished(bytes) ? DatabaseAssetBundle.Save(file, bytes) : NoBundle);
        AssetBundleManager.Instance.IsContentDamaged = error == NoBundle;
        if (error == NoBundle) Report($"bundle is null,{entry.Name}-");
        // After a failed save the caller gets both the downloaded bytes and an error, so the error
        // decides success, not the array.
        finish(bytes, error is null ? null : Describe(error));
    }

    private string NoBundle => $"{entry.Name} is not a valid asset bundle.";

    private static void Report(string text) => ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_bundle, text, 0, 0);

    private bool IsPublished(byte[] bytes) => Crc32.Of(bytes) == entry.CRC && BundleFile.Read(bytes) is not null;

    private string Describe(string error) => $"Failed downloading bundle {entry.Name} from {url}: {error}";
}
