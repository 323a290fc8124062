namespace Brenvale.ContentBuilder.Models.Files;

/// <summary>The picture on a material: 8-bit RGBA.</summary>
internal sealed record ModelPicture(int Width, int Height, byte[] Pixels);
