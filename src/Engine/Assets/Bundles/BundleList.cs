namespace Brenvale.Engine;

/// <summary>All bundles that can be downloaded, as bundles.json of the built content has them.</summary>
public sealed class BundleList
{
    public List<Item> Items = [];

    /// <summary>One bundle: its name, its length in bytes and its check sum.</summary>
    public sealed class Item
    {
        public string name = "";
        public long size;
        public uint crc;
    }
}
