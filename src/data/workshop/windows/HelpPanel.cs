/*
 * Builds the workshop's help: a list of questions and, in a layer over it, a small window for each
 * answer. Build makes the panel object that controls both and gives the same one to the browser
 * and to the analytics. The texts come from a fixed table, and Page turns each entry into a window
 * that the analytics also gets to know.
 */
namespace Tarnwick.Data.Workshop;

using Tarnwick.Data.Menus;
using Tarnwick.Toolkit.UI;

/// <summary>The workshop's questions and answers.</summary>
internal static class HelpPanel
{
    private const float Width = 620f;

    private static readonly (string Question, string Answer)[] Pages =
    [
        ("How do I get a mod?",
            "Open its card and press Get it free. After a short video it is downloaded, with any mods that it needs. "
            + "You need no account for that."),
        ("Where do I find what I have downloaded?",
            "Press Play now on its page. Maps are also listed under Play, and stickmen, crafts and "
            + "monsters in the sandbox catalogue."),
        ("How do I share my own creation?",
            "Press the upload button in the map editor, the stickman creator or the craft editor, or Upload "
            + "in your profile. A copy is published, and your own save stays as it is."),
        ("How do I share with a friend?",
            "The workshop is a folder on disk. Start both games with --workshop-dir and the same folder, on a "
            + "shared drive for instance, and you see each other's mods."),
        ("How do I remove a mod?",
            "Open its page and press Uninstall. You can get it again at any time."),
    ];

    public static Node Build(UIModioBrowserWindow browser, UIModioBrowserWindowAnalytics analytics)
    {
        var faq = new UIFaqPanel();
        // This one hidden button is the template for the questions, so it has no text of its own,
        // and its column is given to the panel as the parent for the buttons.
        Node questions = Ui.Column(Ui.ListItem("", Icons.Help).AsButton(out faq._pageButtonTemplate).Hidden()).Gap(Theme.SmallGap);
        ButtonNode support = Ui.Button("Contact support", Icons.Mail).AsButton(out faq._contactSupportButton);
        WindowNode list = Ui.Window("Workshop help", Width, questions, support.ReportedTo(analytics, "FAQ", "ContactSupport"));
        list.CloseButton.OnClick(faq, static panel => panel.Hide()).ReportedTo(analytics, "FAQ", "Close");

        // The pages stand in the layer in the order of the table, and Page adds them to the
        // analytics in that same order as the query runs.
        Node pages = Ui.Layer(Pages.Select(page => Page(page.Question, page.Answer, analytics)));
        (faq._mainPanel, faq._pageButtonParentTransform, faq._pageParentTransform) = (list, questions.Rect.Transform, pages.Rect.Transform);
        analytics._faqPanel = browser._faqPanel = faq;
        return Ui.Layer(list.Fill(), pages.Fill()).Fill().AsPanel(faq);
    }

    private static Node Page(string question, string answer, UIModioBrowserWindowAnalytics analytics)
    {
        WindowNode window =
            Ui.Window(question, Width, Ui.Paragraph(answer), Ui.Actions(Ui.Button("OK").Primary().AsButton(out UIButton ok)));
        // The cross and OK are both given to the page, so either can close it. The question serves
        // as the window's title.
        var page = new UIFaqPagePanel { _closeButton = window.Cross, _okButton = ok };
        analytics._questionButtons.Add(page);
        return window.Fill().AsPanel(page);
    }
}
