namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Calls the methods of that name that are marked [Message], on every component of this object.
    /// Answers whether anyone heard it; nobody does on an object that is not in play.
    /// </summary>
    public bool Send(string message)
    {
        if (!isActiveWithParents || gone)
            return false;

        var id = NumberOf(message);
        var isHeard = false;
        foreach (var index in componentTypes.ReceiversOf(id))
            try
            {
                if (componentSlots[index] is not { gone: false } component)
                    continue;

                isHeard = true;
                component.kind.FindMessageHandler(id)!.Invoke(component);
            }
            catch (Exception error)
            {
                game.Report(error);
            }

        return isHeard;
    }

    public bool Send<T>(string message, T argument)
    {
        if (!isActiveWithParents || gone)
            return false;

        var id = NumberOf(message);
        var isHeard = false;
        foreach (var index in componentTypes.ReceiversOf(id))
            try
            {
                if (componentSlots[index] is not { gone: false } component)
                    continue;

                isHeard = true;
                component.kind.FindMessageHandler(id)!.Invoke(component, argument);
            }
            catch (Exception error)
            {
                game.Report(error);
            }

        return isHeard;
    }

    /// <summary>The number of a message's name. The last one is remembered, since many objects get the same message in a row.</summary>
    int NumberOf(string message)
    {
        if (ReferenceEquals(message, game.lastMessage.Name))
            return game.lastMessage.Number;

        var number = MessageNames.Id(message);
        if (number >= 0)
            game.lastMessage = (message, number);

        return number;
    }

    /// <summary>Sends a message to this object and all below it.</summary>
    public void SendBelow(string message)
    {
        Send(message);
        foreach (var child in childList.ToArray())
            child.SendBelow(message);
    }
}
