/*
 * Shows a heading, wrapped text and a Close button in a small window and blocks the caller until
 * it is closed. Show opens the window first, because LoadFont puts its letters into a texture and
 * so needs the window's graphics context. Wrap then breaks the text once, measuring with that
 * font, and the loop draws the same lines in each frame. Where the native library can't be loaded,
 * the message goes to SystemDialog instead.
 */
using System.Numerics;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>A window of its own that says why the game can't start. It needs neither content nor an application.</summary>
public static class MessageWindow
{
    private const int Width = 640;
    private const int Height = 420;
    private const int Margin = 40;
    private const int HeadingSize = 32;
    private const int TextSize = 21;
    private const int LineHeight = 30;
    private const int ButtonHeight = 52;

    // Letters are drawn from larger ones, so that they stay sharp on screens that enlarge everything.
    private const int Sharpness = 2;
    /// <summary>
    /// Left is (640 - 180) / 2 = 230, top is 420 - 40 - 52 = 328. Drawing and the test for clicks
    /// share this rectangle, so they agree.
    /// </summary>
    private static readonly Rectangle button = new((Width - 180) / 2, Height - Margin - ButtonHeight, 180, ButtonHeight);
    private static readonly Raylib_cs.Color paper = new(255, 248, 234, 255);
    private static readonly Raylib_cs.Color ink = new(74, 46, 27, 255);
    private static readonly Raylib_cs.Color green = new(63, 125, 41, 255);
    private static readonly Raylib_cs.Color greenDark = new(47, 92, 30, 255);

    /// <summary>Waits until the player has closed it.</summary>
    public static void Show(string title, string heading, string text)
    {
        try
        {
            const ConfigFlags flags = ConfigFlags.HighDpiWindow | ConfigFlags.Msaa4xHint | ConfigFlags.VSyncHint;
            GraphicsWindow.Open(Width, Height, title, flags, ShowPlainly);
        }
        catch (DllNotFoundException)
        {
            // Without the native library no call to Raylib can succeed, so nothing below may run.
            ShowPlainly();
            return;
        }

        const string close = "Close";
        // The font gets only the letters of this string: whatever is drawn below must be part of
        // it.
        var font = LoadFont(heading + text + close);
        var lines = Wrap(font, text);
        // Three lines take 90 of the 420 units and so start at 165.
        var textTop = (Height - lines.Count * LineHeight) / 2;
        while (!Raylib.WindowShouldClose() && !IsAnswered())
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(paper);
            Draw(font, heading, HeadingSize, Margin, ink);
            for (var i = 0; i < lines.Count; i++) Draw(font, lines[i], TextSize, textTop + i * LineHeight, ink);
            Raylib.DrawRectangleRounded(button, 0.5f, 12, IsPointedAt() ? greenDark : green);
            Draw(font, close, TextSize, (int)button.Y + (ButtonHeight - TextSize) / 2, paper);
            Raylib.EndDrawing();
            // The wait for the display is only a hint to the driver; without it, this pause keeps
            // the loop below 100 rounds a second.
            Thread.Sleep(10);
        }

        Raylib.CloseWindow();

        void ShowPlainly() => SystemDialog.Show(title, $"{heading}\n\n{text}");
    }

    private static bool IsPointedAt() => Raylib.CheckCollisionPointRec(Raylib.GetMousePosition(), button);

    /// <summary>
    /// The button answers when the mouse is released over it, wherever the press began; Enter
    /// answers at once.
    /// </summary>
    private static bool IsAnswered() =>
        (IsPointedAt() && Raylib.IsMouseButtonReleased(MouseButton.Left)) || Raylib.IsKeyPressed(KeyboardKey.Enter);

    private static unsafe Font LoadFont(string text)
    {
        const int size = HeadingSize * Sharpness;
        const int padding = 4;
        const int packsTightly = 1;
        using var resource = typeof(MessageWindow).Assembly.GetManifestResourceStream("BuiltIn.ttf")!;
        var bytes = new byte[resource.Length];
        resource.ReadExactly(bytes);
        // Runes, not chars, so that a letter made of two chars counts as one; each is drawn into
        // the font once.
        int[] letters = [.. text.EnumerateRunes().Select(rune => rune.Value).Append(' ').Distinct()];
        var font = new Font { BaseSize = size, GlyphCount = letters.Length, GlyphPadding = padding };
        fixed (byte* file = bytes)
        fixed (int* first = letters) font.Glyphs = Raylib.LoadFontData(file, bytes.Length, size, first, letters.Length, FontType.Default);

        // By default the library puts the letters into rows, and leaves out those for which there is no room.
        var picture = Raylib.GenImageFontAtlas(font.Glyphs, &font.Recs, letters.Length, size, padding, packsTightly);
        font.Texture = Raylib.LoadTextureFromImage(picture);
        Raylib.UnloadImage(picture);
        // Text of size 21 or 32 is drawn from letters of size 64, so neighbouring pixels must be
        // blended.
        Raylib.SetTextureFilter(font.Texture, TextureFilter.Bilinear);
        return font;
    }

    /// <summary>
    /// Fills each line with words up to 640 - 2 * 40 = 560 units. A line break in the text always
    /// starts a new line, and an empty paragraph gives an empty one.
    /// </summary>
    private static List<string> Wrap(Font font, string text)
    {
        var lines = new List<string>();
        foreach (var paragraph in text.Split('\n'))
        {
            var line = "";
            foreach (var word in paragraph.Split(' '))
            {
                var longer = line == "" ? word : $"{line} {word}";
                // A single word that is too wide stays whole on its own line; without the first
                // test, an empty line would come before it.
                if (line != "" && WidthOf(font, longer, TextSize) > Width - 2 * Margin)
                {
                    lines.Add(line);
                    longer = word;
                }

                line = longer;
            }

            lines.Add(line);
        }

        return lines;
    }

    /// <summary>
    /// The spacing of 0 must be the same as in Draw, or lines would be off centre.
    /// </summary>
    private static float WidthOf(Font font, string line, int size) => Raylib.MeasureTextEx(font, line, size, 0).X;

    private static void Draw(Font font, string line, int size, int top, Raylib_cs.Color color) =>
        Raylib.DrawTextEx(font, line, new Vector2((Width - WidthOf(font, line, size)) / 2, top), size, 0, color);
}
