namespace Brenvale.Protocol;

/// <summary>Asks for the open cities; an empty list means all of them.</summary>
public class ReqGetCityById
{
    public List<int> cityIdList = [];
}
