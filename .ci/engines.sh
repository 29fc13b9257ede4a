# For `test --engines`: starts a PostgreSQL and an S3 store for the tests, on loopback, on free ports and in a temporary folder.

engine_pids=()

install_engines() {
  local missing=()
  ls /usr/lib/postgresql/*/bin/initdb > /dev/null 2>&1 || missing+=(postgresql)
  local part
  for part in proxy account container object; do
    [ -x "/usr/bin/swift-$part-server" ] || missing+=("swift-$part")
  done
  for part in memcached s3cmd; do
    [ -x "/usr/bin/$part" ] || missing+=("$part")
  done
  [ ${#missing[@]} -eq 0 ] && return
  echo "Installing ${missing[*]}: the tests run the server on them."
  local as_root=() attempt log=$1/install.log
  [ "$(id -u)" -eq 0 ] || as_root=(sudo)
  for attempt in 1 2 3; do
    "${as_root[@]}" apt-get update -q > "$log" 2>&1
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive \
      apt-get install -qy --no-install-recommends -o DPkg::Lock::Timeout=120 "${missing[@]}" >> "$log" 2>&1 && return
    sleep $((attempt * 5))
  done
  return 1
}

# Finds free ports below the range from which the system assigns ports, so that no other program takes one before its use.
free_ports() { # how many
  /usr/bin/python3 - "$1" <<'PYTHON'
import random, socket, sys
found = []
while len(found) < int(sys.argv[1]):
    port = random.randrange(15000, 30000)
    with socket.socket() as probe:
        try:
            probe.bind(("127.0.0.1", port))
        except OSError:
            continue
    if port not in found:
        found.append(port)
print(*found)
PYTHON
}

wait_for_port() {
  local left
  for ((left = 1200; left > 0; left--)); do
    (: < "/dev/tcp/127.0.0.1/$1") 2> /dev/null && return
    sleep 0.1
  done
  return 1
}

run_engine() { # log, command ...
  "${@:2}" > "$1" 2>&1 < /dev/null &
  engine_pids+=($!)
}

start_postgres() { # folder, port
  local bin as_owner=() left
  bin=$(ls -d /usr/lib/postgresql/*/bin | sort -V | tail -1)
  mkdir "$1/postgres"
  # PostgreSQL refuses to run as root.
  if [ "$(id -u)" -eq 0 ]; then
    chown postgres "$1/postgres"
    as_owner=(setpriv --reuid=postgres --regid=postgres --clear-groups)
  fi
  as_owner=(env -C "$1" LC_ALL=C "${as_owner[@]}")
  "${as_owner[@]}" "$bin/initdb" -D "$1/postgres" -U tests -A trust -E UTF8 --no-sync > "$1/initdb.log" 2>&1 || return 1
  run_engine "$1/postgres.log" "${as_owner[@]}" "$bin/postgres" -D "$1/postgres" -h 127.0.0.1 -p "$2" -k '' -N 300
  export TEST_POSTGRES="Host=127.0.0.1;Port=$2;Username=tests;Database=postgres"
  for ((left = 600; left > 0; left--)); do
    "$bin/pg_isready" -q -h 127.0.0.1 -p "$2" -U tests -d postgres && return
    sleep 0.2
  done
  return 1
}

write_swift_settings() { # folder, part, port; the pipeline is read from standard input
  cat - > "$1/$2.conf" <<< "[DEFAULT]
bind_ip = 127.0.0.1
bind_port = $3
workers = 0
user = $(id -un)
swift_dir = $1
devices = $1/devices
mount_check = false
fallocate_reserve = 0
disable_fallocate = true
recon_cache_path = $1
$(cat)"
}

start_s3() { # folder, and the ports of the proxy, the cache, accounts, containers and objects
  local swift=$1/swift proxy_port=$2 cache_port=$3 part secret
  local -A ports=([account]=$4 [container]=$5 [object]=$6)
  secret=$(od -An -N16 -tx1 /dev/urandom | tr -d ' \n')
  mkdir -p "$swift/devices/disk"
  printf '[swift-hash]\nswift_hash_path_suffix = tests\n' > "$swift/swift.conf"

  # Swift reads its main settings from a fixed path, unless another is set before anything else is loaded.
  cat > "$swift/run.py" <<PYTHON
import runpy, sys
from swift.common import utils
utils.set_swift_dir("$swift")
sys.argv = sys.argv[1:]
runpy.run_path(sys.argv[0], run_name="__main__")
PYTHON
  /usr/bin/python3 - "$swift" "${ports[account]}" "${ports[container]}" "${ports[object]}" > "$1/rings.log" 2>&1 <<'PYTHON' || return 1
import sys
from swift.common.ring import RingBuilder
for part, port in zip(("account", "container", "object"), sys.argv[2:]):
    ring = RingBuilder(4, 1, 1)
    ring.add_dev(dict(id=0, region=1, zone=1, ip="127.0.0.1", port=int(port), device="disk", weight=1))
    ring.rebalance()
    ring.get_ring().save(f"{sys.argv[1]}/{part}.ring.gz")
PYTHON

  for part in account container object; do
    write_swift_settings "$swift" "$part" "${ports[$part]}" <<SETTINGS
[pipeline:main]
pipeline = $part-server
[app:$part-server]
use = egg:swift#$part
SETTINGS
  done
  write_swift_settings "$swift" proxy "$proxy_port" <<SETTINGS
[pipeline:main]
pipeline = cache s3api tempauth proxy-server
[app:proxy-server]
use = egg:swift#proxy
account_autocreate = true
conn_timeout = 30
node_timeout = 60
[filter:cache]
use = egg:swift#memcache
memcache_servers = 127.0.0.1:$cache_port
[filter:s3api]
use = egg:swift#s3api
[filter:tempauth]
use = egg:swift#tempauth
user_tests_server = $secret .admin
SETTINGS

  run_engine "$1/memcached.log" memcached -l 127.0.0.1 -p "$cache_port" -U 0 -u "$(id -un)"
  for part in account container object proxy; do
    run_engine "$1/$part.log" /usr/bin/python3 "$swift/run.py" "/usr/bin/swift-$part-server" "$swift/$part.conf" --verbose
  done
  export TEST_S3_ADDRESS="http://127.0.0.1:$proxy_port" TEST_S3_ACCESS_KEY=tests:server TEST_S3_SECRET_KEY=$secret
  for part in "$cache_port" "${ports[@]}" "$proxy_port"; do
    wait_for_port "$part" || return 1
  done
}

# Starts both, and passes their addresses to the tests in TEST_POSTGRES and TEST_S3_*. If it fails, the folder's logs say why.
start_engines() { # folder
  chmod 755 "$1"
  install_engines "$1" || return 1
  local ports
  read -ra ports < <(free_ports 6)
  start_postgres "$1" "${ports[0]}" && start_s3 "$1" "${ports[@]:1}"
}

stop_engines() {
  [ ${#engine_pids[@]} -eq 0 ] && return
  # SIGQUIT makes PostgreSQL end at once, together with its child processes. The others have no data worth saving.
  kill -QUIT "${engine_pids[0]}" 2> /dev/null
  kill -KILL "${engine_pids[@]:1}" 2> /dev/null
  wait "${engine_pids[@]}" 2> /dev/null
  engine_pids=()
}
