/*
 * Builds the bundles of every character that has a recipe, several characters at a time. Build
 * makes one CharacterBuilder for each name, and BuildOne returns early if the earlier result can
 * be reused. Otherwise it makes the model of each form once and uses it twice: for the model
 * files, which share a bundle with the template and the voice, and for the portraits, which get a
 * bundle each. The template, the models and the voice are tied together by paths, so ModelPath and
 * the voice's path must be the same in the bundle and in the template.
 */
using System.Numerics;
using System.Text;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Pictures;
using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.ContentBuilder.Sounds.Scores;
using Brenvale.ContentBuilder.Sounds.Studio;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>
/// Turns each recipe of content/characters into the character's bundle (template, models, voice) and those of its portraits.
/// </summary>
public sealed class CharacterBuilder
{
    private const string Folder = "characters";

    private static readonly Vector2 CardSize = new(300, 380);
    private static readonly Vector2 FullSize = new(420, 520);
    private static readonly Vector2 BustSize = new(200);
    private static readonly Vector2 HeadSize = new(160);

    private readonly string contentFolder;
    private readonly Figure figure;

    private CharacterBuilder(string contentFolder, string name) =>
        (this.contentFolder, figure) = (contentFolder, new Figure(contentFolder, name));

    private string FormFile => Path.Combine(contentFolder, Folder, "shared/form.xml");

    private string Instruments => Path.Combine(contentFolder, InstrumentBook.File);

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var source = Path.Combine(contentFolder, Folder);
        if (!Directory.Exists(source)) return;

        var names = Directory.GetFiles(source, "*.xml").Select(file => Path.GetFileNameWithoutExtension(file)).ToList();
        BuildResult.DeleteOthers(outputFolder, Folder, names);
        // The parallel builds report here; the caller's collection is filled after the loop, by
        // one thread.
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(names, name =>
        {
            var builder = new CharacterBuilder(contentFolder, name);
            found.Try(builder.figure.File, () => builder.BuildOne(outputFolder));
        });
        found.AddTo(problems);
    }

    private void BuildOne(string outputFolder)
    {
        // The recipe, the shared parts, the template and the instruments decide whether the old
        // result will do; a further file that the build comes to read belongs here too.
        string[] inputs = [.. figure.Inputs, FormFile, Instruments];
        var result = new BuildResult(outputFolder, $"{Folder}/{figure.Name}", MakerCode.Characters, inputs);
        if (result.TryReuse()) return;

        var models = figure.Forms.ToDictionary(form => form, figure.Make);
        var bundles = new BundleWriter(outputFolder);
        bundles.Add(figure.Name.ToLowerInvariant(),
        [
            ($"prefab/Characters/{figure.Name}.xml", Encoding.UTF8.GetBytes(Template([.. models.Keys]).ToString())),
            ($"Sound/Characters/{figure.Name}_Voice{SoundFile.Extension}", Voice()),
            .. models.Select(form => ($"{ModelPath(form.Key)}.model", ModelWriter.Write(new ModelSource(form.Value)))),
        ]);
        foreach (var picture in Pictures(models)) bundles.AddSheet(picture.Name, [picture]);
        // Reached only when nothing above has thrown, so a build that broke off is not kept.
        result.Keep(bundles.Files);
    }

    private string ModelPath(string form) => $"model/Characters/{figure.Name}_{form}";

    /// <summary>
    /// A lone form is itself the root and bears the character's name. Two forms become children,
    /// with the ids First and Second, of an object of that name, and only First begins active.
    /// </summary>
    private XElement Template(string[] forms) => forms is [var only]
        ? FormObject(only, figure.Name, isActive: true)
        : new XElement("object", new XAttribute("id", figure.Name), forms.Select(form => FormObject(form, form, form == Figure.First)));

    /// <summary>
    /// Fills in the text of the shared form file, then sets id and active on its root, replacing
    /// what the file may say there. The mask on the hash keeps the voice's number from being
    /// negative.
    /// </summary>
    private XElement FormObject(string form, string id, bool isActive)
    {
        // Voices are told apart by number, and every model hears every request.
        var voiceId = AnimatorStateInfo.HashOf(figure.Name) & int.MaxValue;
        // The order matters, as $voice is the beginning of $voiceId: replaced first, it would
        // leave the voice's path followed by Id where the number should be.
        var element = XElement.Parse(File.ReadAllText(FormFile).Replace("$model", ModelPath(form))
            .Replace("$voiceId", $"{voiceId}").Replace("$voice", $"Sound/Characters/{figure.Name}_Voice"));
        element.SetAttributeValue("id", id);
        element.SetAttributeValue("active", isActive);
        return element;
    }

    private byte[] Voice()
    {
        // A recipe without a sound element fails here, as figure.Voice throws.
        var take = Recorder.Record(ScoreReader.Read(new InstrumentBook(Cookbook.Open(contentFolder, Instruments)), figure.Voice));
        return SoundFile.Write(take.Sound.Left, take.Sound.Right, take.LoopStart);
    }

    private IEnumerable<Drawing> Pictures(Dictionary<string, ModelNode> models)
    {
        var (name, first) = (figure.Name, new Portraits(models[Figure.First]));
        List<Drawing> pictures = [.. OfForm(first, ""), first.Whole($"FullBody_{name}", FullSize)];
        // The indices rely on the order in OfForm: 0 is the card and 1 the bust. The head and the
        // full body get no gray copy.
        pictures.AddRange([pictures[0].ToGray(), pictures[1].ToGray()]);
        // A character with one form ends here with six pictures: three of OfForm, the full body
        // and two in gray.
        if (!models.TryGetValue(Figure.Second, out var model)) return pictures;

        var second = new Portraits(model);
        // The first form's three pictures are written again with the ending _First, beside those
        // without one. With three of the second form and its full body that makes 6 + 3 + 3 + 1 =
        // 13.
        return [.. pictures, .. OfForm(first, "_First"), .. OfForm(second, "_Second"), second.Whole($"FullBody_{name}_Second", FullSize)];

        Drawing[] OfForm(Portraits form, string ending) =>
        [
            form.Whole($"Charactor_{name}{ending}", CardSize),
            form.Bust($"Charactor_{name}_level_kit{ending}", BustSize),
            form.Head($"Header_{name}{ending}", HeadSize),
        ];
    }
}
