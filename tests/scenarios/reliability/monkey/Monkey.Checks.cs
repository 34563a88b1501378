namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Systems.Player;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <content>What a player can count on in a sandbox, whatever has happened there.</content>
public sealed partial class Monkey
{
    private const string SaveName = "A check";
    private const float LeastMove = 0.3f;

    private static readonly string[] WaysOut = ["Get out", "Get off", "Leave", "My body"];

    private int _checks;

    /// <summary>The key on a button that promises a way out. With Esc, it leaves only a panel.</summary>
    private static Key ShownWayOut()
    {
        List<string> texts = [.. WaysOut.SelectMany(UiSearch.FindAll)
            .SelectMany(caption => caption.GetInParents<Control>()?.GetAllInChildren<Label>() ?? []).Select(label => label.PlainText)];
        return Array.Find(Keys, key => key != Key.Escape && texts.Contains(Keyboard.Caption(key)));
    }

    /// <summary>One check at a time, as each changes what the next would find.</summary>
    private void CheckThePlayer()
    {
        _checks++;
        Pick<Action>([CheckTheModeKey, CheckWhatIsBound, CheckWhatIsBound, CheckRespawning, CheckSaving])();
    }

    private void CheckTheModeKey()
    {
        Note("check Tab");
        SwitchMode();
        SwitchMode();
    }

    private void SwitchMode()
    {
        // The key is ignored for a moment after it has acted.
        _game.Run(0.6f);
        GetFree();
        bool wasFlying = _generation.IsFlying;
        Insist(Key.Tab, () => _generation.IsFlying != wasFlying, wasFlying ? "lead out of the free camera" : "lead into the free camera");
    }

    /// <summary>A window that came up by itself, such as an ad, may take the key. That is the only excuse.</summary>
    private void Insist(Key key, Func<bool> hasWorked, string purpose)
    {
        for (int tried = 0; _generation.IsInSandbox; tried++)
        {
            Press(key);
            if (Await(hasWorked, seconds: 1f))
                return;

            Assert.True(tried < 3 && !IsFree(), $"{key} does not {purpose}. {Screen}");
            GetFree();
            if (hasWorked())
                return;
        }
    }

    private void ComeDown()
    {
        if (_generation.IsFlying)
            SwitchMode();

        _generation.LetTimeRun();
        _game.Run(SecondsToAnswer);
        GetFree();
    }

    private void CheckWhatIsBound()
    {
        Note("check what is bound");
        ComeDown();
        if (!_generation.IsInSandbox)
            return;

        Component? host = _generation.Bound;
        if (host is not null && ShownWayOut() is var wayOut and not Key.None)
            Leave(host, wayOut);
        else if (host is null || !Walks(host))
            Assert.True(_game.Sees("Respawn"), $"The player cannot move, and is shown no way on. {Screen}");
    }

    /// <summary>With no body to go back to, the player must be told so, and what they are told to do instead must work.</summary>
    private void Leave(Component host, Key wayOut)
    {
        Insist(wayOut, () => _generation.Bound != host || IsSentToRespawn(), $"leave {host.SceneObject.Name}");
        if (_generation.Bound == host)
            CheckRespawning();

        bool IsSentToRespawn() => _generation.OwnBody is null && _game.Sees(PlayerManager.NoOwnBody);
    }

    private void CheckRespawning()
    {
        Note("check Respawn");
        ComeDown();
        if (!_generation.IsInSandbox || RespawnsAndWalks())
            return;

        // Whatever was left at the start may well fell a newcomer. With that gone, nothing may.
        Note("clear all");
        GetFree();
        _generation.ClearAll();
        _game.Run(3f);
        ComeDown();
        Assert.True(RespawnsAndWalks(), $"A new body does not walk, even in a cleared location. {Screen}");
    }

    private bool RespawnsAndWalks()
    {
        Component? old = _generation.OwnBody;
        Insist(Key.Equals, () => _generation.OwnBody is { } own && own != old && own == _generation.Bound, "give a new body");
        if (_generation.Bound is not { } body)
            return false;

        WorldChecks.CheckThatThereIsRoomAt(_generation.MiddleOf(body), body);
        return Walks(body);
    }

    /// <summary>False for a body that is down or dead, or is felled on the way. One that stands has to move.</summary>
    private bool Walks(Component body)
    {
        // Some ways may be barred, and an animal that was told to lie down stays down until it is told again.
        foreach (Key key in (Key[])[Key.W, Key.S, Key.A, Key.D, Key.C, Key.W, Key.S])
        {
            GetFree();
            if (!CanWalk())
                return false;

            Vector3 start = _generation.MiddleOf(body);
            _game.KeyDown(key);
            bool isOver = Await(
                () => KeyGate.IsShut || !CanWalk() || (_generation.MiddleOf(body) - start).Horizontal.Length() > LeastMove, seconds: 1.5f);
            _game.KeyUp(key);

            // A window that came up by itself, such as an ad, proves nothing.
            if (isOver && !KeyGate.IsShut)
                return CanWalk();
        }

        Assert.Fail($"{body.SceneObject.Name} stands at {_generation.MiddleOf(body)} and answers to no key. {Screen}");
        return false;

        bool CanWalk() => _generation.Bound == body && _generation.IsOnItsFeet(body);
    }

    private void CheckSaving()
    {
        // Until a save has been restored, the player is told to wait.
        if (_generation.Visit is not { IsMapEditor: false, IsRestoring: false } visit)
            return;

        Note("check saving");
        Follow(["New save", "Save"], until: () => UiFocus.IsTyping && _game.Sees("Save this location"));
        _game.Press(Key.LeftCtrl, Key.A);
        _game.Type(SaveName);
        _game.Press(Key.Enter);
        if (_generation.Visit != visit)
            return;

        string[] saved = SavedIds();
        Follow(["Load save", "Load"], until: () => Scene.Find<UILoadLocationWindow>() is { IsOpen: true });
        Assert.True(Await(() => TryClick(SaveName), seconds: 3f), $"The save is not listed. {Screen}");
        _game.Run(SecondsToAnswer);
        _game.ClickAt(Scene.Find<UISavePreviewPanel>()!._loadLocationButton.Button.Rect.ScreenCenter);

        // At once, before what was restored has had the time to break anything.
        _game.RunUntil(() => _generation.Visit is { } next && next != visit && _generation.HasRestoredASave, seconds: 60f);
        Assert.True(_game.Service<ILocationSaver>().MakeSave(SaveName).IsSaved);
        Assert.Equal(saved, SavedIds());
        GetFree();

        string[] SavedIds() => [.. Visit.IdsIn(visit.Saves.Single(save => save.SaveName == SaveName).GetLocationSaveData())];
    }
}
