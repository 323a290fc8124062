namespace Brenvale.Game.Framework;

/// <summary>The modes of the game, each with its own scene.</summary>
public enum StateName
{
    None = -1,
    SelectLevelState = 1, // the player's world with the choice of levels
    CouplecardState = 2, // the card-pairing game
    PuzzleLevelState = 3,
    OtherPlayerInfoLevelState = 4,
    CharactorShowState = 5,
    ArenaBattleState = 6,
    ChangeLevelState = 7, // the next level of a combo challenge is loading
    GetCharactorState = 8,
    PetHomeState = 9,
    PetShowState = 10,
    GetPetState = 11,
    SmallHouseState = 12,
}
