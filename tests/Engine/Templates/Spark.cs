/*
 * Data for the entries of a Lamp's sparks; what an element leaves out keeps its default here, such
 * as 0.5 for Time.
 */
namespace Brenvale.Engine.Tests.Templates;

[Data]
public class Spark
{
    public float Time = 0.5f;
    public string Method = "";
    public SceneObject? Target;
}
