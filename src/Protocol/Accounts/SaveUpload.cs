namespace Brenvale.Protocol;

/// <summary>Changes to the cloud save, carried out together in their order; sending them again does no harm.</summary>
public sealed record SaveUpload(List<SaveChange> Changes);
