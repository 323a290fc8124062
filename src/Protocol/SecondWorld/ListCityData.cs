namespace Brenvale.Protocol;

/// <summary>The open cities, and the wheel that the player has not finished.</summary>
public class ListCityData : TurntableState
{
    public List<CityData>? cityData;
}
