namespace Brenvale.Protocol;

/// <summary>An open city of the second world.</summary>
public class CityData
{
    public int id;
    public List<StarGift> starGifts = [];
    public List<CityLevel> cityLevels = [];
}
