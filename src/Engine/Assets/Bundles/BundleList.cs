using System.Text;

namespace Brenvale.Engine;

/// <summary>All bundles of the built content.</summary>
public sealed class BundleList
{
    /// <summary>The list's file in the built content.</summary>
    public const string FileName = "bundles.json";

    /// <summary>The folder of the built content that holds the bundles.</summary>
    public const string Folder = "bundles";

    public List<Item> Items = [];

    /// <summary>The list of the running application; empty when its content has none.</summary>
    public static BundleList Read() =>
        App.Current.Get<AssetStore>().ReadFile(FileName) is { } bytes ? Json.Read<BundleList>(Encoding.UTF8.GetString(bytes)) : new();

    /// <summary>One bundle: its name, its length in bytes, its checksum, and a version that changes with its bytes.</summary>
    public sealed class Item
    {
        public string name = "";
        public long size;
        public uint crc;
        public int version;
    }
}
