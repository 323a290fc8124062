using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A state that a scene can be brought into by a tap.</summary>
/// <param name="TargetTransform">The object that stands for the state.</param>
/// <param name="Trigger">What has to be tapped.</param>
/// <param name="StateActionMapping">Called with the old state and the new one when the scene enters this state.</param>
public sealed record InteractiveData(SceneObject TargetTransform, BoxCollider? Trigger, OnInteractiveStateChanged StateActionMapping);
