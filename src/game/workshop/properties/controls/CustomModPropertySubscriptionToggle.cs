/*
 * Keeps subscribe controls and their texts in step with the mod. Buttons go through Ask, as does
 * switching the toggle off; switching it on only raises SubscribeAttempted, so without a listener
 * nothing is subscribed.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Subscribes to a mod and unsubscribes from it. Switching the toggle on is left to a listener.</summary>
public sealed class CustomModPropertySubscriptionToggle : ModProperty
{
    [Authored] internal Button? _subscribeButton;
    [Authored] internal Toggle? _subscribeToggle;
    [Authored] internal Button? _unsubscribeButton;
    [Authored] internal TextAdapter? _text;
    [Authored] internal LocalisedText? _localisedText;
    [Authored] internal bool _dependenciesAreConfirmed;

    public event Action<CustomModPropertySubscriptionToggle>? SubscribeAttempted;

    protected override void Refresh()
    {
        _text?.Text = Mod.IsSubscribed ? "UNSUBSCRIBE" : "SUBSCRIBE";
        _localisedText?.SetKey(Mod.IsSubscribed ? "modio_btn_unsubscribe" : "modio_btn_subscribe");
        _subscribeToggle.Offer(isShown: true, Mod.IsSubscribed, OnToggled);
        // Without a separate unsubscribe button, this one stays visible and works both ways.
        _subscribeButton.Offer(_unsubscribeButton is null || !Mod.IsSubscribed, AskForOpposite);
        _unsubscribeButton.Offer(Mod.IsSubscribed, AskForOpposite);
    }

    private void OnToggled(bool isOn)
    {
        if (isOn)
            SubscribeAttempted?.Invoke(this);
        else
            Ask(subscribes: false);
    }

    private void AskForOpposite() => Ask(!Mod.IsSubscribed);

    /// <summary>
    /// The question is put only when the mod has dependencies, they are not marked as confirmed and
    /// the panel exists; otherwise the subscription is requested at once.
    /// </summary>
    private void Ask(bool subscribes)
    {
        if (!subscribes)
            ModErrorPanel.Watch(Client.Unsubscribe(Mod));
        else if (Mod.Listing.Dependencies.Count > 0 && !_dependenciesAreConfirmed && ModPanels.Find<ModDependenciesPanel>() is { } question)
            question.AskToSubscribe(Mod);
        else
            ModErrorPanel.Watch(Client.Subscribe(Mod));

        // The request may still be open or waiting on the question, so the toggle shows the mod's
        // own state.
        _subscribeToggle?.SetQuietly(Mod.IsSubscribed);
    }
}
