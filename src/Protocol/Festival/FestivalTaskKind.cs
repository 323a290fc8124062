namespace Brenvale.Protocol;

/// <summary>What the targets of one list count.</summary>
public enum FestivalTaskKind
{
    None = 0,
    Login = 1, // days on which the player came
    Token = 2, // tokens, which purchases for money give
    Diamond = 3, // diamonds spent
}
