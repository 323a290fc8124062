namespace Brenvale.Engine;

/// <summary>
/// The vertices and indices of all meshes of a model. Those of a file are unpacked together when one of them is first needed, or in the
/// background before that.
/// </summary>
public sealed class MeshData
{
    private readonly Lazy<IReadOnlyList<MeshBytes>> meshes;
    private Task? unpacking;

    public MeshData(IReadOnlyList<MeshBytes> meshes) => (Count, this.meshes) = (meshes.Count, new(meshes));

    /// <param name="unpack">Runs once, on any thread.</param>
    public MeshData(int count, Func<IReadOnlyList<MeshBytes>> unpack) => (Count, meshes) = (count, new(unpack));

    public int Count { get; }

    public IReadOnlyList<MeshBytes> Meshes => meshes.Value;

    /// <summary>True when nobody has to wait for the meshes.</summary>
    public bool IsReady => meshes.IsValueCreated;

    /// <summary>Starts to unpack the meshes in the background, unless that was done before.</summary>
    public Task Prepare() => unpacking ??= IsReady ? Task.CompletedTask : Task.Run(() => meshes.Value);
}
