/*
 * Supplies the pieces that cards and the mod page have in common, along with extensions that bind
 * a label, a button or a window to its behaviour. A piece is built in two steps: its nodes are
 * made, then properties that refer to them are added to the caller's view. The nodes stay unfilled
 * until that view shows a mod, so the caller has to attach the view to a node itself.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.UI;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;
using Tarnwick.Toolkit.UI;
using Operation = CodeBase.UI.CustomModPropertyFileOperations.Operation;

/// <summary>
/// The pieces that the storefront's cards and pages share. Each adds the property that fills it to the view that it is given.
/// </summary>
internal static class StoreParts
{
    public const float PictureAspect = 16f / 9f;

    /// <summary>Bound to a text property.</summary>
    public static Node<Label> Showing<T>(this Node<Label> label, ModView view) where T : ModTextProperty, new()
    {
        // Verbatim below keeps the mod's own words as they are, which suits names and summaries
        // that players write.
        view.Properties.Add(new T { _text = label.Widget });
        return label.Verbatim();
    }

    /// <summary>
    /// Returns the property with its own type, so a caller can go on with it, as OpensPage does to
    /// reach the click event.
    /// </summary>
    public static T Adding<T>(this ModView view, T property) where T : IModProperty
    {
        view.Properties.Add(property);
        return property;
    }

    /// <summary>A well that holds the logo, and a spinner until that has come.</summary>
    public static Node Logo(ModView view, PictureSize size = PictureSize.Medium)
    {
        Node<Image> picture = Ui.Picture().Fill();
        Node spinner = Ui.Spinner().At(Spot.TopRight, Theme.Gap).Hidden();
        // The picture and the spinner are tied to opposite states, so one gives way to the other.
        // The spinner starts hidden and appears only when a load begins.
        view.Adding(new CustomModPropertyLogo { _image = picture, _resolution = size, _loadingActive = spinner, _loadedActive = picture });
        return Well(picture, spinner);
    }

    public static Node Well(params IEnumerable<Node?> contents) =>
        Ui.Box(Color.Hex(0x4F608A)).Adjusted(well => well.Widget.BottomColor = Color.Hex(0x3F4C6E)).Holding(contents);

    public static Node Tags(ModView view, int limit = 0)
    {
        Node<Label> pill = Ui.Badge("Tag").Padding(Theme.SmallGap + 2f, 0f).Verbatim();
        // The pill in the row is the template for the tags. The braces after _colors add to the
        // dictionary that the view already has and do not replace it, and a tag without an entry
        // falls to _otherColor.
        pill.With(new TagView
        {
            _text = pill,
            _pill = pill.SceneObject.Require<Image>(),
            _otherColor = Theme.MutedText,
            _colors =
            {
                [ModTags.Map] = Theme.Success,
                [ModTags.Stickman] = Theme.Accent,
                [ModTags.Craft] = Theme.Info,
                [ModTags.Monster] = Color.Hex(0xC792FF),
            },
        }, out TagView template);

        Node row = Ui.Row(pill).Gap(Theme.TinyGap);
        view.Adding(new CustomModPropertyTags { _tagTemplate = template, _tagLimit = limit, _tagsActive = row });
        return row;
    }

    /// <summary>An icon and one of the mod's counts.</summary>
    public static Node Count<T>(ModView view, Sprite icon) where T : CustomModPropertyNumberBase, new()
    {
        Node<Label> number = Ui.Note();
        view.Adding(new T { _text = number.Widget, _format = NumberStyle.Abbreviated });
        return Ui.Row(Ui.Icon(icon, 15f).Colored(Theme.MutedText), number).Gap(Theme.TinyGap);
    }

    public static Node Creator(ModView view)
    {
        Node<Image> avatar = Ui.Picture().Size(Theme.SmallIconSize).Rounded();
        view.Adding(new CustomModPropertyCreatorAvatar { _image = avatar });
        return Ui.Row(avatar, Ui.Note().Showing<CustomModPropertyCreatorName>(view)).Gap(6f);
    }

    /// <summary>The state of a transfer, shown only while there is one. One that has failed has no figures and no bar.</summary>
    public static Node Transfer(ModView view)
    {
        Node figures = Ui.Row(Ui.Note().As(out Label speed), Ui.Note().Colored(Theme.Text).As(out Label percent));
        Node progress = Ui.Progress().As(out Image bar);
        Node transfer = Ui.Column(
            Ui.Row(Ui.Note().Colored(Theme.Text).With(new LocalisedText(), out LocalisedText state).Grow(), figures),
            progress).Gap(Theme.TinyGap).Hidden();

        // Taken as everything except the three states in which nothing moves, so an operation
        // added to the flags later counts as running unless it is excluded here too. The mask for
        // the strip puts the failed state back.
        const Operation Running = ~(Operation.Installed | Operation.InstalledByOtherUser | Operation.FileOperationFailed);
        view.Adding(new CustomModPropertyFileOperations
        {
            _operations = Running | Operation.FileOperationFailed,
            _operationActive = transfer,
            _operationNameLocalised = state,
        });
        // Leaves out the failed state that the property above includes. After a failure the strip
        // therefore stays with the name of the state alone, while the speed, the percentage and
        // the bar go.
        view.Adding(new CustomModPropertyFileOperations
        {
            _operations = Running,
            _operationActive = figures,
            _progressPercent = percent,
            _downloadSpeed = speed,
        });
        view.Adding(new CustomModPropertyFileOperations { _operations = Running, _operationActive = progress, _progressFill = bar });
        return transfer;
    }

    public static ButtonNode OpensPage(this ButtonNode button, ModView view)
    {
        // The view is passed to Wire as an argument, which lets the handler be static and capture
        // nothing; the event supplies the mod to open.
        view.Adding(new CustomModPropertyModButton { _button = button })._onClick.Wire(view, static (card, mod) => card.OpenPage(mod));
        return button;
    }

    /// <summary>Lays nodes over the whole window, rather than in its body.</summary>
    public static void CoveredBy(this WindowNode window, params IEnumerable<Node> covers) =>
        Ui.Layer(covers).Fill().Into(window.Rect.Transform);

    /// <summary>The window starts hidden, and its cross closes the panel.</summary>
    public static WindowNode AsModPanel(this WindowNode window, ModPanel panel)
    {
        // Adds to what the caller has put on the button: the mod page also reports the same click
        // to the analytics.
        window.CloseButton.OnClick(panel, static open => open.Close());
        return window.Fill().Hidden().With(panel);
    }
}
