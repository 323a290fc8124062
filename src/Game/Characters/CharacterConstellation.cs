namespace Brenvale.Game.Characters;

/// <summary>The constellations of the characters' star roads.</summary>
public enum CharacterConstellation
{
    Aries = 1,
    Taurus = 2,
    Gemini = 3,
    Cancer = 4,
    Leo = 5,
    Virgo = 6,
    Libra = 7,
    Scorpio = 8,
    Sagittarius = 9,
    Capricorn = 10,
    Aquarius = 11,
    Pisces = 12,
}
