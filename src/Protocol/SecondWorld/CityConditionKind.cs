namespace Brenvale.Protocol;

/// <summary>What opens a city of the second world.</summary>
public enum CityConditionKind
{
    /// <summary>The free levels of the city before have a star. Every city but the first asks for it.</summary>
    PreviousCity = 0,

    /// <summary>The player owns a character.</summary>
    Character = 1,

    /// <summary>A number of a kit's models is finished.</summary>
    Kit = 2,

    /// <summary>A number of stars is won in a city of the second world.</summary>
    Stars = 3,
}
