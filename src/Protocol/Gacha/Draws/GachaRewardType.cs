namespace Brenvale.Protocol;

/// <summary>What a draw of the gacha brings; 1 and 2 stand for its two kits, First and Second for the forms of their characters.</summary>
public enum GachaRewardType
{
    None = 0,
    Character1FirstPiece = 1,
    Level1 = 2,
    Character1SecondPiece = 3,
    Character2FirstPiece = 4,
    Level2 = 5,
    Character2SecondPiece = 6,
    UpLevelMaterial = 7,
    UpStarMaterial = 8,
    Tips = 9,
    Character1HeaderFirstPiece = 10,
    Character2HeaderFirstPiece = 11,
    Character1HeaderSecondPiece = 12,
    Character2HeaderSecondPiece = 13,
    GachaBox = 14,
    HumanitiesFlower = 20,
    HistoryFlower = 21,
    TechnologyFlower = 22,
    ArtFlower = 23,
    CreateFlower = 24,
    NaturalFlower = 25,
    CharaterUnivPieceSelfChose = 26,
}
