namespace Brenvale.Server;

/// <summary>What the pet home decides by, beside its tables.</summary>
internal sealed class HomeRules
{
    /// <summary>The pet that the guide gives.</summary>
    public int FirstPet { get; set; } = 2;

    /// <summary>What that pet has found when it arrives.</summary>
    public int FirstTokens { get; set; } = 60;

    public int GiftsADay { get; set; } = 5;

    /// <summary>How long a pet at home takes to find something special.</summary>
    public int EventHours { get; set; } = 4;

    public int EventsADay { get; set; } = 3;
}
