namespace Brenvale.Protocol;

/// <summary>Request and reply of the choice of what visitors see: 1 the pet home, 0 the world.</summary>
public sealed record LookHomeData(int lookHome);
