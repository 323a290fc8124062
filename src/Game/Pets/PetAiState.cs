namespace Brenvale.Game.Pets;

/// <summary>What a pet is doing; its animations use the names.</summary>
public enum PetAiState
{
    None = 0,
    Move = 1,
    Idle = 2,
    Arder = 3,
    Interactive = 4,
}
