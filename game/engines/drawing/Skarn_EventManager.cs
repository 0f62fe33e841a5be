namespace Tracewell;

/// <summary>The listeners of a drawing manager. One that comes or goes during an event counts from the next event on.</summary>
public sealed class Skarn_EventManager
{
    private readonly Dictionary<SkarnEvent, Action?> _eventDictionaryObject = [];

    public void StartListening(SkarnEvent eventName, Action listener) =>
        _eventDictionaryObject[eventName] = _eventDictionaryObject.GetValueOrDefault(eventName) + listener;

    public void StopListening(SkarnEvent eventName, Action listener) =>
        _eventDictionaryObject[eventName] = (Action?)Delegate.RemoveAll(_eventDictionaryObject.GetValueOrDefault(eventName), listener);

    public void TriggerEvent(SkarnEvent eventName) => _eventDictionaryObject.GetValueOrDefault(eventName)?.Invoke();
}
