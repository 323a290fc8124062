namespace Brenvale.Protocol;

/// <summary>How many percent more the models of a property score.</summary>
public sealed class CivilizationTreeGlobalMainProperData
{
    public CTreeMainPropertiesType civilizationTreeType;
    public int addition;
}
