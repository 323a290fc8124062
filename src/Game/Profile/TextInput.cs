using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>Length and character rules of the fields for names, codes and comments.</summary>
public static class TextInput
{
    /// <summary>A common Chinese character counts twice.</summary>
    public static int Weight(string text) => text.Sum(Weight);

    /// <summary>The longest start of the text that weighs no more than the limit.</summary>
    public static string Cut(string text, int limit)
    {
        var weight = 0;
        return string.Concat(text.TakeWhile(letter => (weight += Weight(letter)) <= limit));
    }

    /// <summary>Refuses white space and emoji, and reverts a change that exceeds the weighted length limit.</summary>
    public static void AcceptOneWord(this InputField field, int limit = int.MaxValue)
    {
        var accepted = Cut(field.Text, limit);
        field.Check = (_, _, letter) => IsWordLetter(letter) ? letter : '\0';
        field.Changed.Add(text =>
        {
            if (Weight(text) <= limit) accepted = text;
            else field.Text = accepted;
        });
    }

    private static bool IsWordLetter(char letter) =>
        !char.IsWhiteSpace(letter) && !char.IsControl(letter) && !char.IsSurrogate(letter) && !U2Utils.IsFilterEmoji($"{letter}");

    private static int Weight(char letter) => letter is >= '\u4E00' and <= '\u9FA5' ? 2 : 1;
}
