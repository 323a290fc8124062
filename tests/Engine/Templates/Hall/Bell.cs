/*
 * A component that shares its short name with Kitchen.Bell.
 */
namespace Brenvale.Engine.Tests.Templates.Hall;

public sealed class Bell : Component;
