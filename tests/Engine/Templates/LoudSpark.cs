/*
 * A derived record, used to load a subtype where a Spark is asked for.
 */
namespace Brenvale.Engine.Tests.Templates;

public sealed class LoudSpark : Spark
{
    public float Volume;
}
