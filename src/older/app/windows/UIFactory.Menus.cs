/*
 * Makes menu entries, one for each descriptor passed in, through the shared CreateButton. The
 * returned task completes once the template is loaded and the entry is set up, so a caller that
 * awaits it gets a filled button.
 */
namespace Game.Older;

// The buttons and cards of the menus.
public sealed partial class UIFactory
{
    public Task<UITaskButton> CreateTaskButton(GameplayTask gameplayTask, Transform parent) =>
        CreateButton<UITaskButton>(parent, button => button.Init(gameplayTask));

    public Task<UIWardrobeCharacterSkinButton> CreateWardroveCharacterSkinButton(CharacterSkin characterSkin, Transform parent) =>
        CreateButton<UIWardrobeCharacterSkinButton>(parent, button =>
        {
            // The skin is handed over first, then Init runs on the finished instance.
            button.Construct(characterSkin);
            button.Init();
        });

    public Task<UIMissionButton> CreateMissionButton(MissionLocationEntity mission, Transform parent) =>
        CreateButton<UIMissionButton>(parent, button => button.Construct(mission));

    public Task<UICoinsShopCard> CreateCoinsShopCard(CurrencyEntity currencyEntity, Transform parent) =>
        CreateButton<UICoinsShopCard>(parent, card => card.Init(currencyEntity));
}
