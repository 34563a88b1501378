/*
 * Assembles the upload screen from five layers: the form, the help, the sign-in question and the
 * two results. One UIUploadModWindow is created first and passed to each builder method, which
 * writes its own buttons, fields and panels into it. Build then adds that component to the screen,
 * with an analytics component that shares its controls. The sign-in and result dialogs are
 * returned hidden, and nothing here shows them: they are only handed to the component.
 */
namespace Tarnwick.Data.Workshop;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The window in which a creation is named and published.</summary>
internal static class UploadWindow
{
    /// <summary>
    /// The limits count characters and are given to the two input fields in Main.
    /// </summary>
    private const int LongestName = 50;
    private const int LongestDescription = 500;

    private const string Help = "Your creation is copied to the workshop, where anybody who uses the same workshop folder can download it. "
        + "Your own save stays as it is.\n\nNames and descriptions take Latin letters, digits and common punctuation.";

    public static SceneObject Build()
    {
        var upload = new UIUploadModWindow();
        // Main has to run before the analytics component is made below, since that one reads the
        // publish button and both input fields out of upload.
        WindowNode main = Main(upload, out ButtonNode helpButton);
        WindowNode help = Ui.Dialog("About sharing", Help, Ui.Button("Got it").Primary().Keep(out ButtonNode understood));
        // The out argument is assigned before OnClick reads helpPanel, and the static handlers for
        // hiding and showing both get that panel passed in. The help can be closed by its cross or
        // by the button that says it is understood.
        help.AsPanel(out UIPanel helpPanel).CloseButton.OnClick(helpPanel, static panel => panel.Hide());
        understood.ClosesThe(help);
        helpButton.OnClick(helpPanel, static panel => panel.Show()).AsButton(out UIButton faq);

        (upload._mainPanel, upload._closeWindowButton) = (main, main.Cross);
        // The calls in this list also fill upload with the controls of the three dialogs, so
        // leaving one out would leave its fields unset as well as its layer missing.
        Node content = Ui.Layer(main.Fill(), help.Fill(), SignIn(upload).Fill(), Success(upload).Fill(), Failure(upload).Fill());
        return Ui.Screen("Upload", content.Fill().With(new UiGroup(), out upload._canvasGroup))
            .Above(MenuOrder.Window)
            .With(upload)
            .With(new UIUploadModWindowAnalytics
            {
                _closeButton = main.Cross,
                _closeFaqButton = help.Cross,
                _faqButton = faq,
                _uploadButton = upload._uploadButton,
                _nameInput = upload._modNameInputField,
                _descriptionInput = upload._modDescriptionInputField,
            });
    }

    private static WindowNode Main(UIUploadModWindow upload, out ButtonNode help)
    {
        Node preview = Ui.Column(
            Ui.Note("PREVIEW"),
            StoreParts.Well(Ui.Picture().As(out upload._modLogo).Fill()).Size(352f, 198f));
        Node fields = Ui.Column(
            Ui.Note("NAME"),
            Ui.TextField("Mod name").As(out upload._modNameInputField).Named("Mod name"),
            Ui.Note("DESCRIPTION"),
            Ui.TextArea("What is it?", 120f).As(out upload._modDescriptionInputField).Named("Mod description"));
        // The limits can be set only here, after As has assigned the two fields while the column
        // was built.
        upload._modNameInputField.CharacterLimit = LongestName;
        upload._modDescriptionInputField.CharacterLimit = LongestDescription;

        // The help button is assigned inside the chain and goes out to Build, which wires it once
        // the help panel exists.
        return Ui.Window("Share in the workshop", 820f,
                Ui.Row(preview, fields.Grow()).Gap(Theme.HugeGap).Across(Align.Start),
                Ui.Actions(Ui.Button("Publish", Icons.Upload).Primary().AsButton(out upload._uploadButton)))
            .WithTools(help = Ui.IconButton(Icons.Help, "About sharing").Quiet());
    }

    private static WindowNode SignIn(UIUploadModWindow upload)
    {
        // Neither button is wired to close the dialog here, unlike the ones in Success and
        // Failure. Both are handed to upload, and Reported only attaches the names for analytics.
        WindowNode dialog = Ui.Dialog("Sign in to share", "Mods are published under your workshop account. It takes one click to make one.",
            Ui.Button("Back").AsButton(out upload._authBackButton).Reported("Auth", "Back"),
            Ui.Button("Sign in", Icons.User).Primary().AsButton(out upload._authLogInButton).Reported("Auth", "LogIn"));
        (upload._authPanel, upload._authCloseButton) = (dialog, dialog.Cross);
        return dialog.Hidden();
    }

    private static WindowNode Success(UIUploadModWindow upload)
    {
        WindowNode dialog = Ui.Window("Published", 480f,
            Ui.Empty(Icons.Success, "Your mod is in the workshop", "Others can find it under Recent, and you in your profile."),
            Ui.Actions(
                Ui.Button("Show it", Icons.Globe).AsButton(out upload._successOpenDashboardButton).Reported("Success", "Dashboard"),
                Ui.Button("Done").Primary().Keep(out ButtonNode done).Reported("Success", "Close")));
        // Closing is wired here because this button is kept in a local and not given to upload,
        // which receives only the cross and the button that shows the creation.
        done.ClosesThe(dialog);
        (upload._successPanel, upload._successCloseButton) = (dialog, dialog.Cross);
        return dialog.Hidden();
    }

    private static WindowNode Failure(UIUploadModWindow upload)
    {
        WindowNode dialog = Ui.Window("The upload failed", 520f,
            Ui.TextArea().As(out upload._failPanelMessageInputField),
            Ui.Actions(Ui.Button("OK").Primary().Keep(out ButtonNode ok).Reported("Fail", "Close")));
        ok.ClosesThe(dialog);
        // The text area serves to display a message, so typing in it is turned off once As has
        // assigned the field.
        upload._failPanelMessageInputField.IsReadOnly = true;
        (upload._failPanel, upload._failCloseButton) = (dialog, dialog.Cross);
        return dialog.Hidden();
    }

    /// <summary>
    /// Returns what With gives back, the button, so that it can stand in the middle of a chain, as
    /// in Reported("Auth", "Back").
    /// </summary>
    private static ButtonNode Reported(this ButtonNode button, string panel, string name) =>
        button.With(new UIUploadModAnalyticSender { _panelName = panel, _buttonName = name });
}
