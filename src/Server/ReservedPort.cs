using System.Net;
using System.Net.Sockets;

namespace Brenvale.Server;

/// <summary>Keeps a loopback port for a server that is stopped and started again, so that no other program is given it meanwhile.</summary>
public sealed class ReservedPort : IDisposable
{
    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    public ReservedPort()
    {
        // Only Linux lets a server listen on a port to which another socket is bound.
        if (OperatingSystem.IsLinux()) socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
    }

    /// <summary>0, which means any free port, where none can be reserved.</summary>
    public int Number => (socket.LocalEndPoint as IPEndPoint)?.Port ?? 0;

    public void Dispose() => socket.Dispose();
}
