using System.Net;
using System.Security.Cryptography.X509Certificates;

namespace Brenvale.Server;

/// <summary>Where a game server listens, keeps its data and finds its files.</summary>
public sealed class GameServerOptions
{
    /// <summary>The folder of the database; made when missing.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The asset bundles that players download.</summary>
    public string? BundleFolder { get; init; }

    /// <summary>The other files that players download: remote switches, version announcements.</summary>
    public string? DownloadFolder { get; init; }

    /// <summary>The game's design tables, from which prices and rewards are read.</summary>
    public string? TableFolder { get; init; }

    /// <summary>The server's own rules, one JSON file a subject.</summary>
    public string RuleFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "Rules");

    /// <summary>Other machines reach the server only when this is changed, and then a certificate is needed.</summary>
    public IPAddress Host { get; init; } = IPAddress.Loopback;

    /// <summary>The port; 0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>With a certificate the server uses HTTPS.</summary>
    public X509Certificate2? Certificate { get; init; }

    /// <summary>The clock by which the server lives.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Makes the server's draws repeat from run to run; null for an unseeded generator. Secrets never depend on it.</summary>
    public int? Seed { get; init; }

    /// <summary>Social accounts that count as signed in without asking their provider, for tests.</summary>
    public IReadOnlyCollection<string> TestIdentities { get; init; } = [];

    /// <summary>Hands on a text message (phone number, text) without waiting for it. Without this nobody can sign in by phone.</summary>
    public Action<string, string>? SendTextMessage { get; init; }

    /// <summary>Receives the server's log lines, which hold errors but no personal data.</summary>
    public Action<string> Log { get; init; } = _ => { };
}
