namespace Brenvale.Game.ConfigTables;

/// <summary>One row of a config table.</summary>
public abstract class LocalBean
{
    private short messageLength;

    /// <summary>The number in front of the row in its file; nothing depends on it.</summary>
    public short getLength() => messageLength;

    /// <summary>Reads the row from a table file and returns where the next one starts.</summary>
    public int readFromBytes(byte[] raws, int startPos)
    {
        var reader = new TableReader(raws, startPos);
        ReadFrom(ref reader);
        return reader.Position;
    }

    /// <summary>Reads the row from where the reader stands.</summary>
    public void ReadFrom(ref TableReader reader)
    {
        messageLength = reader.ReadShort();
        ReadImpl(ref reader);
    }

    /// <summary>Reads the columns in file order.</summary>
    protected abstract void ReadImpl(ref TableReader reader);
}
