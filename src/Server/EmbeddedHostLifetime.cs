using Microsoft.Extensions.Hosting;

namespace Brenvale.Server;

/// <summary>
/// Leaves it to the process when the server ends. By itself a web server would take the system's signals: the game around it could
/// no longer be ended by them.
/// </summary>
internal sealed class EmbeddedHostLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
