using System.Numerics;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ui;

/// <summary>A praise text for quick work in a level.</summary>
public sealed class BroadCastCombosData : BroadCastBaseData
{
    public BroadCastCombosData() => Reset();

    public ComBosType AchievementType { get; set; }

    public int AchievementNum { get; set; }

    /// <summary>Where it appears, from the middle of the screen.</summary>
    public Vector3 Position { get; set; }

    public string TimeStr { get; set; } = "";

    public bool IsShowBuffer { get; set; }

    public override void Reset() => Type = BroadCastType.Combos;

    public override bool IsCanBroadCast(GameState state) => true;
}
