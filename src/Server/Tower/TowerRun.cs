namespace Brenvale.Server;

/// <summary>A floor that was paid for.</summary>
internal sealed class TowerRun
{
    public int Period { get; set; }

    public int Floor { get; set; }

    public int Level { get; set; }

    public bool IsSkipped { get; set; }
}
