/*
 * Sides that a template can combine: open="Front Back" reads as 1 | 4 = 5.
 */
namespace Brenvale.Engine.Tests.Templates;

[Flags]
public enum Sides
{
    Front = 1,
    Left = 2,
    Back = 4,
}
