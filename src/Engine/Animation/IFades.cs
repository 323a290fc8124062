namespace Brenvale.Engine;

/// <summary>Something whose opacity can be animated.</summary>
public interface IFades
{
    float Alpha { get; set; }
}
