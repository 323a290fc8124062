namespace Brenvale.Engine;

/// <summary>Points to the field or property that holds a delegate: <c>() => ref shop.OnSold</c>.</summary>
public delegate ref T? DelegateRef<T>() where T : Delegate;
