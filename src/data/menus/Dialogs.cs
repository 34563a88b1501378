/*
 * Builds a notice with one button and a question with two, both with an empty message whose label
 * goes to the window component, which fills it in later.
 */
namespace Tarnwick.Data.Menus;

using CodeBase.UI.Windows;
using Tarnwick.Toolkit.UI;

/// <summary>The notice and the question that any screen can put up.</summary>
internal static class Dialogs
{
    public static SceneObject Message()
    {
        WindowNode dialog = Ui.Dialog("Notice", "", Ui.Button("OK").Primary().AsButton(out UIButton ok));
        return dialog.Above(MenuOrder.Notice)
            .With(new UIMessageWindow { _okButton = ok, _closeButton = dialog.Cross, _text = dialog.Message });
    }

    public static SceneObject Question()
    {
        WindowNode dialog = Ui.Dialog("Are you sure?", "",
            Ui.Button("No").AsButton(out UIButton no),
            Ui.Button("Yes").Primary().AsButton(out UIButton yes));
        // The question is shown literally, so a name such as <b>Tank</b> within it keeps its
        // brackets instead of turning bold.
        dialog.Message.ReadsTags = false;
        return dialog.Above(MenuOrder.Notice)
            .AsWindow(new UIBinaryOptionWindow { _yesButton = yes, _noButton = no, _messageText = dialog.Message });
    }
}
