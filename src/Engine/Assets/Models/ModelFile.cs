using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// The form in which built models lie on the disk: materials and nodes by name, then corners and triangles, compressed by
/// <see cref="MeshPacking"/>.
/// </summary>
public sealed record ModelFile(
    IReadOnlyList<ModelFile.MaterialEntry> Materials, IReadOnlyList<ModelFile.NodeEntry> Nodes, IReadOnlyList<ModelFile.MeshEntry> Meshes,
    MeshData MeshData)
{
    private const uint Mark = 0x344C444D;

    /// <summary>A material by name, and the picture that a model brought along for it.</summary>
    /// <param name="Picture">Width times height pixels, 8-bit RGBA; empty for none.</param>
    public sealed record MaterialEntry(string Name, int Width, int Height, ReadOnlyMemory<byte> Picture);

    /// <summary>A named place.</summary>
    /// <param name="Parent">The number of an earlier node, or -1.</param>
    /// <param name="Mesh">The number of its mesh, or -1.</param>
    public sealed record NodeEntry(string Name, int Parent, int Mesh, Vector3 Position, Quaternion Rotation, Vector3 Scale);

    /// <summary>The triangles of one node, which stand under the same number in <see cref="MeshData"/>.</summary>
    public sealed record MeshEntry(IReadOnlyList<PartEntry> Parts, Vector3 Min, Vector3 Max);

    /// <summary>Triangles that share a material.</summary>
    public readonly record struct PartEntry(int Material, int FirstIndex, int IndexCount);

    /// <summary>
    /// The nearest place on the grid that vertices are rounded to. Copies of a mesh are stored almost as one when they lie whole steps
    /// of it apart.
    /// </summary>
    public static Vector3 ToGrid(Vector3 place) => MeshPacking.ToGrid(place);

    public void Write(Stream file)
    {
        using var writer = new BinaryWriter(file);
        writer.Write(Mark);
        writer.Write(Materials.Count);
        foreach (var material in Materials)
        {
            writer.Write(material.Name);
            writer.Write(material.Width);
            writer.Write(material.Height);
            WriteBlock(writer, material.Picture);
        }

        writer.Write(Nodes.Count);
        foreach (var node in Nodes) WriteNode(writer, node);
        MeshPacking.Write(writer, MeshData.Meshes);
        foreach (var mesh in Meshes) WriteMesh(writer, mesh);
    }

    /// <param name="reportDamage">Is told, on any thread, when unpacked meshes prove to be damaged. Nothing is seen of them then.</param>
    /// <exception cref="InvalidDataException">The bytes are no model, or one of another version.</exception>
    public static ModelFile Read(byte[] bytes, Action<string> reportDamage)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        if (reader.ReadUInt32() != Mark) throw new InvalidDataException("it is no model");
        var materials = ReadMany(reader.ReadInt32(), () => new MaterialEntry(
            reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), ReadBlock(reader, bytes)));
        var nodes = ReadMany(reader.ReadInt32(), () => ReadNode(reader));
        var data = MeshPacking.Read(reader, reportDamage);
        var file = new ModelFile(materials, nodes, ReadMany(data.Count, () => ReadMesh(reader)), data);
        return file.IsConsistent() ? file : throw new InvalidDataException("its parts don't fit together");
    }

    /// <summary>False when a number refers to nothing, or when a picture and its size differ.</summary>
    private bool IsConsistent() =>
        Materials.All(material => material.Picture.IsEmpty || (long)material.Width * material.Height == material.Picture.Length / 4)
        && Nodes.Select((node, number) => node.Parent < number && node.Mesh < Meshes.Count).All(isRight => isRight)
        && Meshes.SelectMany(mesh => mesh.Parts).All(part => part.Material >= 0 && part.Material < Materials.Count);

    private static T[] ReadMany<T>(int count, Func<T> read)
    {
        var items = new T[count];
        for (var i = 0; i < items.Length; i++) items[i] = read();
        return items;
    }

    private static void WriteNode(BinaryWriter writer, NodeEntry node)
    {
        writer.Write(node.Name);
        writer.Write(node.Parent);
        writer.Write(node.Mesh);
        WriteVector(writer, node.Position);
        writer.Write(MemoryMarshal.AsBytes([node.Rotation]));
        WriteVector(writer, node.Scale);
    }

    private static NodeEntry ReadNode(BinaryReader reader) => new(
        reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), ReadVector(reader),
        new Quaternion(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()), ReadVector(reader));

    private static void WriteMesh(BinaryWriter writer, MeshEntry mesh)
    {
        writer.Write(mesh.Parts.Count);
        foreach (var part in mesh.Parts) writer.Write(MemoryMarshal.AsBytes([part]));
        WriteVector(writer, mesh.Min);
        WriteVector(writer, mesh.Max);
    }

    private static MeshEntry ReadMesh(BinaryReader reader)
    {
        var parts = ReadMany(reader.ReadInt32(), () => new PartEntry(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32()));
        return new MeshEntry(parts, ReadVector(reader), ReadVector(reader));
    }

    private static void WriteVector(BinaryWriter writer, Vector3 vector) => writer.Write(MemoryMarshal.AsBytes([vector]));

    private static Vector3 ReadVector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    private static void WriteBlock(BinaryWriter writer, ReadOnlyMemory<byte> block)
    {
        writer.Write(block.Length);
        writer.Write(block.Span);
    }

    private static ReadOnlyMemory<byte> ReadBlock(BinaryReader reader, byte[] bytes)
    {
        var length = reader.ReadInt32();
        var start = (int)reader.BaseStream.Position;
        if (length < 0 || length > bytes.Length - start) throw new InvalidDataException("its end is missing");
        reader.BaseStream.Position = start + length;
        return bytes.AsMemory(start, length);
    }
}
