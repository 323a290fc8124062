/*
 * Walks the tree of a recipe and builds a tree of model nodes from it. Make starts with a neutral
 * brush, and Draw handles one element: it dips the brush, opens a new node if there is an id, then
 * adds a solid or goes down through DrawChildren, Repeat, Ring or Use. The brush hands place,
 * colour, material and variation down to inner elements, while the scope hands down the values for
 * braces. The check for unread attributes has to come after everything that reads them.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Shapes;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Recipes;

/// <summary>
/// Follows a recipe. An element with an id becomes a node of the model; everything else is moulded into the node around it.
/// </summary>
internal sealed class ModelMaker(Cookbook book, Tools tools)
{
    /// <summary>
    /// Elements that draw nothing where they stand; a part is drawn when a use names it.
    /// </summary>
    private static readonly HashSet<string> Silent = ["colors", "part"];
    private readonly Random random = tools.Random;

    /// <summary>Makes the shapes inside an element.</summary>
    public ModelNode Make(string name, Markup recipe)
    {
        var node = new ModelNode(name);
        DrawChildren(recipe, new Scope(), new Brush(Matrix4x4.Identity, Vector3.One, null, 0), node);
        return node;
    }

    private void DrawChildren(Markup element, Scope scope, Brush brush, ModelNode node)
    {
        foreach (var child in element.Children.Where(child => !Silent.Contains(child.Name))) Draw(child, scope, brush, node);
    }

    private void Draw(Markup element, Scope scope, Brush outer, ModelNode node)
    {
        // A part that uses itself would recurse until the stack overflows, which no caller can
        // catch. This check turns it into an ordinary recipe error while there is still room.
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack()) throw new RecipeException(element.Place, "this stands inside itself");
        var values = new Attributes(element, scope, random);
        var brush = Dip(values, outer);
        if (values.Text("id") is { } id)
        {
            node = AddNode(node, id, brush.Place);
            // The new node now carries the place, so what is drawn into it starts from the
            // identity; otherwise the place would count twice. Colour, material and variation
            // still pass on.
            brush = brush with { Place = Matrix4x4.Identity };
        }

        switch (element.Name)
        {
            // With an id an empty group is allowed, and leaves a node without shapes of its own.
            case "group" when element.Children.Count == 0 && element["id"] is null:
                throw new RecipeException(element.Place, "this group is empty");
            case "group":
                DrawChildren(element, scope, brush, node);
                break;
            case "repeat":
                Repeat(element, values, scope, brush, node);
                break;
            case "ring":
                Ring(element, values, scope, brush, node);
                break;
            case "mirror":
                DrawChildren(element, scope, brush, node);
                // The mirror comes before the place, so it works across the element's own origin
                // and not the model's. The children are drawn afresh: random formulas give new
                // values, and an id inside makes a second node of the same name.
                DrawChildren(element, scope, brush with { Place = MirrorOf(values) * brush.Place }, node);
                break;
            case "use":
                Use(element, values, scope, brush, node);
                // Returns early because Use checks the attributes itself, before it draws the
                // part.
                return;
            case "model":
                node.Solid.Append(TakeModel(values), brush.Place, brush.Color, brush.Material);
                break;
            default:
                var shape = ShapeBook.Find(element.Name) ?? throw new RecipeException(element.Place, $"there is no shape <{element.Name}>");
                // A vary of 0.1 gives shades from 0.9 to 1.1. The random number is drawn even when
                // vary is 0, so changing vary does not shift the numbers that follow.
                var shade = 1 + (random.NextSingle() - 0.5f) * 2 * brush.Vary;
                node.Solid.Append(shape(values, tools), brush.Place, brush.Color * shade, brush.Material);
                break;
        }

        values.ExpectAllRead();
    }

    /// <summary>
    /// Combines an element's own place and paint with what it inherits. Scale comes first, then
    /// turn, then position, and the outer place last. The attributes at and x, y, z add up: at "1 0
    /// 0" with x "2" gives 3 along x. Colour, material and vary replace the inherited values
    /// instead of mixing with them.
    /// </summary>
    private Brush Dip(Attributes values, Brush outer)
    {
        var at = values.Vector("at", Vector3.Zero) + new Vector3(values.Number("x", 0), values.Number("y", 0), values.Number("z", 0));
        var place = Matrix4x4.CreateScale(values.Vector("scale", Vector3.One)) * Matrix4x4.CreateFromQuaternion(TurnOf(values));
        place.Translation = at;
        return new Brush(
            place * outer.Place,
            values.Text("color") is { } name ? FindColor(values, name) : outer.Color,
            values.Text("material") ?? outer.Material,
            values.Number("vary", outer.Vary));
    }

    /// <summary>
    /// A single number is a turn about the upright axis, so "90" means the same as "0 90 0";
    /// anything else is read as three angles.
    /// </summary>
    private static Quaternion TurnOf(Attributes values)
    {
        if (values.Text("turn") is not { } text) return Quaternion.Identity;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var yaw)) return Angles.ToRotation(0, yaw, 0);
        var angles = values.Vector("turn", Vector3.Zero);
        return Angles.ToRotation(angles.X, angles.Y, angles.Z);
    }

    private Vector3 FindColor(Attributes values, string name) =>
        book.TryFindColor(name, out var color)
            ? new Vector3(color.R, color.G, color.B)
            : throw values.Wrong("color", "is no colour of this model");

    /// <summary>
    /// The place is relative to the parent node, and is taken apart because a node keeps position,
    /// rotation and scale separately.
    /// </summary>
    private static ModelNode AddNode(ModelNode parent, string id, Matrix4x4 place)
    {
        Matrix4x4.Decompose(place, out var scale, out var rotation, out var position);
        var node = new ModelNode(id) { Position = position, Rotation = rotation, Scale = scale };
        parent.Children.Add(node);
        return node;
    }

    private void Repeat(Markup element, Attributes values, Scope scope, Brush brush, ModelNode node)
    {
        var (count, step, turn) = (values.Count("count", 2), values.Vector("step", Vector3.Zero), values.Number("stepturn", 0));
        for (var i = 0; i < count; i++)
        {
            // Each copy turns about its own origin and is then moved, so the turn does not bend
            // the row. With step "2 0 0" and count 3 the copies stand at x 0, 2 and 4.
            var place = Matrix4x4.CreateRotationY(turn * i * Angles.ToRadians) * Matrix4x4.CreateTranslation(step * i);
            DrawChildren(element, Count(scope, i), brush with { Place = place * brush.Place }, node);
        }
    }

    private void Ring(Markup element, Attributes values, Scope scope, Brush brush, ModelNode node)
    {
        var (count, radius, from) = (values.Count("count", 6), values.Number("r", 0), values.Number("from", 0));
        // The arc is divided by the count, not by the gaps between copies, so on a full circle the
        // last copy does not fall on the first. Six copies on 360 stand 60 degrees apart; on an
        // arc of 180 they stand 30 apart and the last is at 150.
        var step = values.Number("arc", 360) / count;
        for (var i = 0; i < count; i++)
        {
            // Moved out first and turned afterwards, so the copies go round the centre and all
            // keep the same side towards it.
            var place = Matrix4x4.CreateTranslation(0, 0,
                -radius) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(0, from + step * i, 0));
            DrawChildren(element, Count(scope, i), brush with { Place = place * brush.Place }, node);
        }
    }

    /// <summary>
    /// A new scope around the old one leaves the outer i as it was; in nested repeats the innermost
    /// number is the one that i finds.
    /// </summary>
    private static Scope Count(Scope scope, int number) => new(scope) { ["i"] = number.ToString(CultureInfo.InvariantCulture) };

    private static Matrix4x4 MirrorOf(Attributes values) => values.Text("axis", "x") switch
    {
        "x" => Matrix4x4.CreateScale(-1, 1, 1),
        "z" => Matrix4x4.CreateScale(1, 1, -1),
        _ => throw values.Wrong("axis", "should be x or z"),
    };

    private Solid TakeModel(Attributes values)
    {
        var file = RecipeFiles.FileOf(tools.Content, values.Text("name", "")) ?? throw values.Wrong("name", "is no model or level");
        return RecipeFiles.Take(tools.Content, file, values.Text("without", "").Split(' '));
    }

    // Whatever a <use> says beyond its place and paint is a value for the part; those that the part does not name are mistakes.
    private void Use(Markup element, Attributes values, Scope scope, Brush brush, ModelNode node)
    {
        var name = values.Text("part") ?? throw new RecipeException(element.Place, "use needs the name of a part");
        var part = book.FindPart(name) ?? throw values.Wrong("part", "is no part of this model or of models/parts");
        // Has no outer scope, so a part sees its own values but not the caller's, such as the i of
        // a repeat.
        var inner = new Scope();
        foreach (var value in new Attributes(part, scope, random).All.Where(value => value.Name != "id"))
        {
            // What the part writes on itself is the default: with w "2" on the part and w "3" on
            // the use, the part gets 3.
            inner[value.Name] = values.Text(value.Name) ?? value.Text;
        }

        values.ExpectAllRead();
        DrawChildren(part, inner, brush, node);
        // Children of the use itself are drawn in the same place, but with the caller's scope.
        DrawChildren(element, scope, brush, node);
    }
}
