/*
 * A component that shares its short name with Hall.Bell.
 */
namespace Brenvale.Engine.Tests.Templates.Kitchen;

public sealed class Bell : Component;
