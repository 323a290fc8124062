namespace Brenvale.Protocol;

/// <summary>The main properties of characters and models, and the flowers of the garden.</summary>
public enum CTreeMainPropertiesType
{
    NONE = 0,
    RW = 1, // humanities
    LS = 2, // history
    KJ = 3, // technology
    YS = 4, // art
    CZ = 5, // creation
    ZR = 6, // nature
    BF = 7, // several kinds at once
}
