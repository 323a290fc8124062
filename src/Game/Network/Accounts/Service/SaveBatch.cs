using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Changes of the cloud save that travel together.</summary>
/// <param name="File">The file that holds them until the server has them.</param>
/// <param name="Session">The login with which they were made; only with this one may they be sent.</param>
internal sealed record SaveBatch(string File, AccountSession Session, List<SaveChange> Changes);
