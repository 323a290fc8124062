using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Stamps pictures with the game's logo, a QR code and a rank sign.</summary>
public sealed class PictureStamp : Component
{
    public List<TypesOfLanguageQrCode> TypesOfLanguageQrCodes = [];

    /// <summary>The second entry is stamped, if there is one.</summary>
    public List<Texture> QrCodeList = [];

    /// <summary>The widths of the marks and their distance from the edge, in parts of the picture's shorter side.</summary>
    public float LogoSize = 0.3f, QrCodeSize = 0.16f, SignSize = 0.25f, Margin = 0.04f;

    private readonly Material material = new("Custom/PictureStamp");
    private Texture? logo;

    /// <summary>A stamped copy of the picture at the given size.</summary>
    public Texture Apply(Texture picture, int width, int height, Texture? sign = null)
    {
        ChooseLogo();
        var size = new Vector2(width, height);
        Place("_GridTexGrid", "_LogoBox", logo, LogoSize, new Vector2(0, 1), size);
        Place("_QRCodeTex", "_QRCodeBox", QrCodeList.ElementAtOrDefault(1), QrCodeSize, new Vector2(1, 1), size);
        Place("_Sign", "_SignBox", sign, SignSize, new Vector2(1, 0), size);
        material.MainTexture = picture;
        var stamped = TextureOperation.Draw(material, width, height);
        material.MainTexture = null;
        material.Set("_Sign", null);
        return stamped;
    }

    /// <summary>Without an entry for the language the logo stays as it was.</summary>
    private void ChooseLogo()
    {
        var fallback = TypesOfLanguageQrCodes.Find(entry => entry.Name == "Default");
        var isChinese = LanguageManager.Instance.GetCurrentLanguage() == LanguageType.ChineseSimplified;
        var own = isChinese ? TypesOfLanguageQrCodes.Find(entry => entry.Name == nameof(LanguageType.ChineseSimplified)) : fallback;
        if (own is not null) logo = own.Text.OrNone() ?? fallback?.Text;
    }

    /// <param name="corner">From the upper left (0, 0) to the lower right (1, 1).</param>
    private void Place(string texture, string box, Texture? mark, float share, Vector2 corner, Vector2 picture)
    {
        material.Set(texture, mark);
        var unit = Math.Min(picture.X, picture.Y);
        var size = mark == null ? Vector2.Zero : new Vector2(1, (float)mark.Height / mark.Width) * share * unit / picture;
        var edge = new Vector2(Margin * unit) / picture;
        var start = edge + corner * (Vector2.One - 2 * edge - size);
        material.Set(box, new Vector4(start, size.X, size.Y));
    }
}
