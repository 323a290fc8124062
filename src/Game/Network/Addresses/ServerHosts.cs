using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>Where the game's servers answer. The host of the game decides it before the first scene loads.</summary>
public sealed class ServerHosts : AppPart
{
    /// <summary>Where a server that was started by itself listens.</summary>
    private static Uri ThisMachine => new("http://127.0.0.1:5080");

    /// <summary>Serves players of the overseas edition.</summary>
    public Uri OverseasApi { get; set => Set(ref field, value); } = ThisMachine;

    public Uri DomesticApi { get; set => Set(ref field, value); } = ThisMachine;

    /// <summary>Holds what players of the overseas edition download.</summary>
    public Uri OverseasFiles { get; set => Set(ref field, value); } = ThisMachine;

    public Uri DomesticFiles { get; set => Set(ref field, value); } = ThisMachine;

    /// <summary>Logins and saves are sent to other machines only over HTTPS.</summary>
    public static bool IsAllowed(Uri address) =>
        address.IsAbsoluteUri && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));

    public void UseForAll(Uri address) => OverseasApi = DomesticApi = OverseasFiles = DomesticFiles = address;

    private void Set(ref Uri host, Uri address)
    {
        if (!IsAllowed(address)) throw new ArgumentException($"{address} must be an https address.", nameof(address));
        host = address;
        App.Get<Device>().HasLocalHosts = OverseasApi.IsLoopback && DomesticApi.IsLoopback;
    }
}
