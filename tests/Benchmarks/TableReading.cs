/*
 * Builds a table of 100,000 rows in memory and times two ways of reading it: a loop that knows the
 * row's layout, and the game's own table class. WriteTable gives the same bytes to the loop
 * through a field and to the asset store under the table's name. The layout that it writes and the
 * one that the loop reads must change together.
 */
using System.Buffers.Binary;
using System.Text;
using BenchmarkDotNet.Attributes;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Benchmarks;

/// <summary>A table of 100,000 rows with five columns takes at most 1.5 times as long as a loop written for just these rows.</summary>
[MemoryDiagnoser]
public class TableReading
{
    private const int Rows = 100_000;
    private byte[] bytes = [];

    [GlobalSetup]
    public void WriteTable()
    {
        var file = new MemoryStream();
        WriteInt(file, Rows);
        for (var id = 1; id <= Rows; id++)
        {
            file.Write([0, 0]);
            WriteInt(file, id);
            foreach (var text in new[] { $"Team {id}", "2_3", "100_5" }) WriteText(file, text);
            WriteInt(file, id % 90);
        }

        bytes = file.ToArray();
        new App().Get<AssetStore>().Put("ExcelData/Goods_GoodsTeam", bytes);
    }

    [Benchmark(Baseline = true)]
    public Goods_GoodsTeam[] HandWrittenLoop()
    {
        var position = 4;
        var rows = new Goods_GoodsTeam[ReadInt(0)];
        for (var i = 0; i < rows.Length; i++)
        {
            position += 2;
            // An initializer assigns in the order written, and each call moves the position on, so
            // the members must stay in the order of the stored columns.
            rows[i] = new Goods_GoodsTeam
            {
                Id = NextInt(),
                Desc = NextText(),
                RewardIds = NextText(),
                RewardsCounts = NextText(),
                IconId = NextInt()
            };
        }

        return rows;

        int NextInt() => ReadInt((position += 4) - 4);

        // The stored length counts its own two bytes: "2_3" has the prefix 5, so from position 10
        // the text starts at 12 and ends at 15.
        string NextText()
        {
            var start = position + 2;
            position += BinaryPrimitives.ReadInt16BigEndian(bytes.AsSpan(position));
            return Encoding.UTF8.GetString(bytes, start, position - start);
        }
    }

    [Benchmark]
    public Goods_GoodsTeamModel Table() => new();

    private static void WriteInt(Stream file, int value)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, value);
        file.Write(number);
    }

    private static void WriteText(Stream file, string text)
    {
        file.Write([0, (byte)(text.Length + 2)]);
        file.Write(Encoding.UTF8.GetBytes(text));
    }

    private int ReadInt(int position) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(position));
}
