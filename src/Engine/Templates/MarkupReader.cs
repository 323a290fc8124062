using System.Xml;

namespace Brenvale.Engine;

/// <summary>Reads content files written in XML, keeping the line of everything for later messages.</summary>
public static class MarkupReader
{
    private static readonly XmlReaderSettings Settings = new()
    {
        IgnoreComments = true,
        IgnoreWhitespace = true,
        IgnoreProcessingInstructions = true,
        DtdProcessing = DtdProcessing.Prohibit,
    };

    /// <summary>The file's outermost element.</summary>
    /// <param name="file">Names the file in messages.</param>
    /// <exception cref="XmlException">The text is no XML.</exception>
    public static Markup Read(Stream stream, string file)
    {
        using var reader = XmlReader.Create(stream, Settings);
        reader.MoveToContent();
        return ReadElement(reader, (IXmlLineInfo)reader, file);
    }

    private static Markup ReadElement(XmlReader reader, IXmlLineInfo at, string file)
    {
        var element = new Markup(reader.Name, new MarkupPlace(file, at.LineNumber));
        var isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute())
        {
            element.Values.Add(new MarkupValue(reader.Name, reader.Value, new MarkupPlace(file, at.LineNumber)));
        }

        if (isEmpty) return element;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element) element.Children.Add(ReadElement(reader, at, file));
            else element.Set(new MarkupValue("text", reader.Value.Trim(), new MarkupPlace(file, at.LineNumber)));
        }

        return element;
    }
}
