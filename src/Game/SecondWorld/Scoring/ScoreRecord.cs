namespace Brenvale.Game.SecondWorld;

/// <summary>One placement: its grade, and the points that it earned.</summary>
/// <param name="DoubleScore">The part of the points that the double-score buff added.</param>
/// <param name="ChangeSuperScore">The part that the combo-upgrade buff added.</param>
/// <param name="IsChangeSuper">That buff raised the grade.</param>
public readonly record struct ScoreRecord(
    SecondWorldComBoType Grade, bool IsBurning, float TotalScore, float DoubleScore, float ChangeSuperScore, bool IsDouble,
    bool IsChangeSuper);
